import { expect, test } from "vitest";
import { formatInstallCode, readHubCode } from "./hub-code";

test.each([
  ["hub123", "HUB123"],
  [" HUB-123 ", "HUB123"],
  ["HUBX", "HUB"],
  ["HUBX1Y2Z34", "HUB123"],
  ["1a2", "1A2"],
])("reads %j as the Hub ID %s", (text, code) => expect(readHubCode(text)).toBe(code));

test.each([
  ["HUB123", "HUB-123"],
  ["HU", "HU-"],
])("%s stands on the hub as %s", (code, printed) => expect(formatInstallCode(code)).toBe(printed));
