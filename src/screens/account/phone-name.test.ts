import { expect, test } from "vitest";
import { shortenPhoneName } from "./phone-name";

test.each([
  [
    "Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/120.0 Mobile Safari/537.36",
    "Android, Chrome",
  ],
  [
    "Mozilla/5.0 (iPhone; CPU iPhone OS 17_2 like Mac OS X) AppleWebKit/605.1.15 Version/17.2 Mobile/15E148 Safari/604.1",
    "iPhone, Safari",
  ],
  [
    "Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 Chrome/120.0 Safari/537.36 Edg/120.0",
    "Windows, Edge",
  ],
  ["Olivia's iPhone", "Olivia's iPhone"],
  ["Mozilla/5.0 (compatible)", "Mozilla/5.0 (compatible)"],
])("%s is known as %s", (name, expected) => expect(shortenPhoneName(name)).toBe(expected));
