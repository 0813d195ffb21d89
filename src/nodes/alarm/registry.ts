import type { Registry } from "../decoder";
import { button, buttonDevice } from "./button";
import { keypad, keypadDevice } from "./keypad";
import { siren, sirenDevice } from "./siren";

export const alarmDevices: Registry = [
  { profile: keypad.isProfile, decode: keypadDevice },
  { profile: siren.isProfile, decode: sirenDevice },
  { profile: button.isProfile, decode: buttonDevice },
];
