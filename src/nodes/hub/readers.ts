import { flag, listOf, secret, text, time, wholeNumber } from "@/api/shapes";
import * as features from "../features";
import { readerOf, readersOf } from "../readers";

export const hubReaders = readersOf(features.corvelHub, {
  uptime: wholeNumber,
  currentTime: time,
  operationalMode: text,
  devicesState: text,
  /** The node classes of what the hub can do beside its devices. */
  supportedSyntheticDevices: listOf(text),
  capabilities: listOf(text),
  connection: text,
});

/** Whoever knows the set-up code or payload can pair with the hub. */
export const homekitReaders = readersOf(features.homekitIntegration, {
  status: text,
  paired: flag,
  setupCode: secret,
  setupPayload: secret,
});
export const readHomekitEnabled = readerOf(features.homekitIntegration, "enabled", flag);

export const daylightReaders = {
  status: readerOf(features.daylightState, "daylightState", text),
  ...readersOf(features.daylightState, {
    nextDark: time,
    nextLight: time,
    nextSunrise: time,
    nextSunset: time,
  }),
};
