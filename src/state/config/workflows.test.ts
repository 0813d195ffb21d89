import { expect, it, onTestFinished } from "vitest";
import { phoneProfile } from "@/phone/profile";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { getConfig, getSupportContact } from "./selectors";
import { configSaga, phoneCountrySaga } from "./workflows";

const BRITISH = /020 7946/;

it.each([
  ["it-IT", undefined, "€", "mailto"],
  ["en-IE", undefined, "€", "tel"],
  ["en-GB", undefined, "£", "tel"],
  ["en-GB", "IT", "€", "mailto"],
  ["it-IT", "GB", "£", "tel"],
])("on a phone with %s shows the prices and contacts of the country, account in %s", async (...row) => {
  const [locale, country, currency, type] = row;
  const phone = phoneProfile.get();
  onTestFinished(() => phoneProfile.set(phone));
  phoneProfile.set({ ...phone, locales: [locale] });
  const { dispatch, getState, runWorkflow } = createTestStore();
  if (country) dispatch(receiveNodesSuccess({ userData: { user: { id: "1", country } } }));
  await runWorkflow(country ? configSaga : phoneCountrySaga);

  expect(getConfig(getState(), "currencySymbol")).toBe(currency);
  expect(getSupportContact(getState()).type).toBe(type);
  const numbers = JSON.stringify(["help", "troubleshooting"].map((key) => getConfig(getState(), key)));
  expect(BRITISH.test(numbers)).toBe(currency === "£");
});
