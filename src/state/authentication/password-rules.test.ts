import { expect, it } from "vitest";
import { errorMessages } from "./messages";
import { validateCode, validateEmail, validatePasswordChange } from "./password-rules";

it.each([
  ["owner@example.com", true],
  ["First.Last@Example.co.uk", true],
  ['"first last"@example.com', true],
  ["first..last@example.com", false],
  [".first@example.com", false],
  ["first last@example.com", false],
  ["first@example", false],
  ["first@example.c", false],
])("takes %s for an address: %s", (text, isAddress) => {
  expect(validateEmail(text).length > 0).toBe(isAddress);
});

it.each([
  ["123456", true],
  ["12345", false],
  ["1234567", false],
  ["12345a", false],
  [" 123456", false],
])("takes %j for a code: %s", (text, isCode) => expect(validateCode(text)).toBe(isCode));

const { REQUIRED, NOT_NEW, MALFORMED, MISMATCH } = errorMessages;

it.each([
  [undefined, "password1", "password1", {}],
  [undefined, "pässword1", "pässword1", {}],
  [undefined, "password€1", "password€1", { newPassword: MALFORMED }],
  [undefined, "passwords", "passwords", { newPassword: MALFORMED }],
  [undefined, "passwo1", "passwo1", { newPassword: MALFORMED }],
  [undefined, "", "", { newPassword: MALFORMED, newPasswordVerified: REQUIRED }],
  [undefined, "password1", "", { newPasswordVerified: MISMATCH }],
  [undefined, "password1", "Password1", { newPasswordVerified: MISMATCH }],
  ["password1", "password1", "password1", { newPassword: NOT_NEW }],
  ["short1", "short1", "short1", { newPassword: MALFORMED }],
  ["", "password1", "password1", { existingPassword: REQUIRED }],
])(
  "judges a change from %j to %j, repeated as %j",
  (existingPassword, newPassword, newPasswordVerified, errors) => {
    expect(validatePasswordChange({ existingPassword, newPassword, newPasswordVerified })).toEqual(errors);
  },
);
