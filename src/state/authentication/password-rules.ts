import type { MessageDescriptor } from "@/texts/messages";
import { errorMessages } from "./messages";

/** Names joined by single dots, or anything between quotes; then a domain of at least two names. */
export const emailRegex =
  /^(?:[^<>()[\].,;:@"\s]+(?:\.[^<>()[\].,;:@"\s]+)*|".+")@(?:[^<>()[\].,;:@"\s]+\.)+[^<>()[\].,;:@"\s]{2,}$/i;

export const validateEmail = (text: string): string[] => text.match(emailRegex) ?? [];
export const validateCode = (text: string) => /^[0-9]{6}$/.test(text);

interface PasswordChange {
  /** Only who changes a password that they know gives the old one. */
  existingPassword?: string;
  newPassword: string;
  newPasswordVerified: string;
}

type Rule = [passes: boolean, message: MessageDescriptor];

/** Printable characters of the Western alphabets, with a digit among them. */
const SHAPE = /^(?=.*[0-9])[\x20-\x7e\xa0-\xff]{8,}$/;

/** What is wrong with each field. Of several rules that fail the last one counts. */
export function validatePasswordChange(change: PasswordChange) {
  const { existingPassword, newPassword, newPasswordVerified } = change;
  const rules: Record<keyof PasswordChange, Rule[]> = {
    existingPassword: [[existingPassword !== "", errorMessages.REQUIRED]],
    newPassword: [
      [newPassword !== "", errorMessages.REQUIRED],
      [newPassword !== existingPassword, errorMessages.NOT_NEW],
      [SHAPE.test(newPassword), errorMessages.MALFORMED],
    ],
    newPasswordVerified: [
      [newPasswordVerified !== "", errorMessages.REQUIRED],
      [newPasswordVerified === newPassword, errorMessages.MISMATCH],
    ],
  };
  const failures = Object.entries(rules).flatMap(([field, list]) => {
    const failed = list.findLast(([passes]) => !passes);
    return failed ? [[field, failed[1]]] : [];
  });
  return Object.fromEntries(failures) as Partial<Record<keyof PasswordChange, MessageDescriptor>>;
}

/** What was typed, as it is checked and sent. The sign-in takes no blanks around a password either. */
export const trimAll = <T extends Record<string, string>>(typed: T) =>
  Object.fromEntries(Object.entries(typed).map(([field, text]) => [field, text.trim()])) as T;
