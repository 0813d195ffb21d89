import * as features from "../features";
import { flag, listOf, readerOf, readersOf, text, time, wholeNumber } from "../readers";

export const hubReaders = readersOf(features.corvelHub, {
  uptime: wholeNumber,
  currentTime: time,
  operationalMode: text,
  devicesState: text,
  /** The node classes of what the hub can do beside its devices. */
  supportedSyntheticDevices: listOf<string>(),
  capabilities: listOf<string>(),
  connection: text,
});

/** Whoever knows the set-up code or payload can pair with the hub. */
export const homekitReaders = readersOf(features.homekitIntegration, {
  status: text,
  paired: flag,
  setupCode: text,
  setupPayload: text,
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
