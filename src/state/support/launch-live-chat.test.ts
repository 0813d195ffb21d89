/*
 * Checks what the support desk gets when a chat opens: the form, the user's details, the chosen
 * button and the device names. The first test spies on `RNSalesforceChat` and reads the recorded
 * calls of several launches in a row, so the order of those launches matters. The others call the
 * form, name and transcript helpers directly and need no spies.
 */
import { expect, it, test, vi } from "vitest";
import { RNSalesforceChat } from "@/phone/live-chat";
import {
  getChatEquipment,
  getChatProduct,
  getChatProductVersion,
  getSalesForceDeviceModel,
  pointOfUserJourneys,
} from "./desk-words";
import { createChatForm, getTroubleshootingButtonId, launchLiveChat } from "./launch-live-chat";
import { getTranscriptByTemplate } from "./transcripts";

it("tells the agent who writes, what about, and what was tried", () => {
  const { configLaunch, configChat, launch } = {
    configLaunch: vi.spyOn(RNSalesforceChat, "configLaunch"),
    configChat: vi.spyOn(RNSalesforceChat, "configChat"),
    launch: vi.spyOn(RNSalesforceChat, "launch").mockReturnValue(),
  };
  const onUnavailable = vi.fn();
  const options = {
    type: "thermostatui",
    model: "QPX3",
    canTSBeDone: true,
    pointOfUserJourney: pointOfUserJourneys.DURING_APPOINTMENT_INSTALL,
    transcript: "New batteries, no change",
  };
  const user = { firstName: "Ada", email: "ada@example.com", countryCode: "IE", locale: "en-IE" };
  launchLiveChat(options, user, onUnavailable);
  // The empty `locale` comes from the region of IE, not from the user's "en-IE". The name ends in
  // a space because the missing last name is joined as an empty string.
  expect(configLaunch.mock.calls[0]).toEqual([
    {
      subject: "Heating - Thermostat - During installation",
      origin: "App Self Service - IRL",
      currencyISOCode: "EUR",
      status: "Open",
      contactType: "Customer",
      locale: "",
      product: "Heating",
      equipment: "Thermostat",
      version: "JWX2",
      canTSBeDone: "Yes",
      pointOfUserJourney: "During installation",
      additionalInformation: "New batteries, no change",
      botMessage: "",
    },
    { email: "ada@example.com", name: "Ada ", countryCode: "IE" },
  ]);
  expect(launch).toHaveBeenCalledWith(onUnavailable);

  // Reads the third argument of each `configChat` call when it is called, so the launch above
  // counts as the first of five.
  const buttons = () => configChat.mock.calls.map(([, , button]) => button);
  launchLiveChat({}, {}, onUnavailable);
  launchLiveChat({ buttonId: "" }, user, onUnavailable);
  launchLiveChat({ buttonId: getTroubleshootingButtonId(user) }, user, onUnavailable);
  const stranger = { locale: "fr-FR" };
  launchLiveChat({ buttonId: getTroubleshootingButtonId(stranger) }, stranger, onUnavailable);
  // In order: the button for "en-IE", the one for the default locale, an empty `buttonId` that is
  // kept because `??` replaces only null and undefined, the troubleshooting one, and nothing for
  // "fr-FR", which has neither kind.
  expect(buttons()).toEqual(["573SIMULATED001", "573SIMULATED000", "", "573SIMULATEDT01", ""]);
});

test.each([
  ["ES", "App Self Service - ESP", "es_ES", "USD"],
  ["NZ", "App Self Service - Unknown", "en_GB", "GBP"],
  [undefined, "App Self Service - Unknown", "en_GB", "GBP"],
])("files a chat from %s", (countryCode, origin, locale, currencyISOCode) => {
  // NZ has no entry among the regions, and a missing country is looked up as an empty string, so
  // both end at the fallback region.
  expect(createChatForm({}, { countryCode })).toMatchObject({ origin, locale, currencyISOCode });
});

test.each([
  ["QPX3c", "Thermostat", "", "JWX2"],
  ["QUENTA", "Hub", "Hub Orbit", "Hub Orbit"],
  ["YLG02", "Dimmable", "GU10 (E27)", ""],
  ["constructor", "", "", ""],
  [undefined, "", "", ""],
])("names the model %s for the desk", (model, equipment, version, inFile) => {
  // The last column is the name used in transcripts, which can differ from the version: "QPX3c"
  // has no version but is still "JWX2" there. "constructor" must not find a member that every
  // plain object inherits.
  expect([getChatEquipment(model), getChatProductVersion(model)]).toEqual([equipment, version]);
  expect(getSalesForceDeviceModel(model)).toBe(inFile);
});

// The empty result matters to `getChatSubject`, which then uses the type itself as the subject.
it("has no product for what is no device", () => expect(getChatProduct("MFA")).toBe(""));

it("fills a transcript with what is known", () => {
  // `$hub` stands here twice, so a replacement that stopped at the first match would fail.
  const tell = getTranscriptByTemplate("$hub, $thermostat, $receiver: $branch. Hub: $hub");
  const device = (model: string) => ({ props: { model } });
  const findings = { hub: device("TAVIK2"), thermostat: device("QPX6b"), receiver: device("ZDW1c") };
  expect(tell({ ...findings, branch: "red light" })).toBe(
    "Tavik 2, JWX2, Single channel: red light. Hub: Tavik 2",
  );
  expect(tell({ hub: device("TAVIK1") })).toBe("Tavik 1, , : . Hub: Tavik 1");
});
