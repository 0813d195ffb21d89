/*
 * Checks which texts readBridgeCode takes for the code of a bridge.
 */
import { expect, it } from "vitest";
import { readBridgeCode } from "./scan";

// The text null is valid JSON but no record, and the web address doesn't parse; neither may throw.
it.each([
  ['{"SSID":"GEO CAD 0417","Password":"041704170417"}', "GEO CAD 0417"],
  ['{"SSID":"Neighbour","Password":"041704170417"}', undefined],
  ['{"SSID":"GEO CAD 0417","Password":""}', undefined],
  ['{"SSID":"GEO CAD 0417"}', undefined],
  ["https://corvel.example", undefined],
  ["null", undefined],
])("reads of the code %s the network %s", (text, ssid) => {
  expect(readBridgeCode(text)?.SSID).toBe(ssid);
});
