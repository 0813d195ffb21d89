export interface MessageDescriptor {
  id: string;
  defaultMessage: string;
  /** A note for translators. */
  description?: string;
  values?: MessageValues;
}
export type MessageValues = Record<string, unknown>;

/** The British English texts by id. It fills itself as the features that own the texts load. */
export const defaultTable: Record<string, string> = {};

/** Declares the texts of a feature and returns them unchanged. */
export function defineMessages<T extends Record<string, MessageDescriptor>>(messages: T): T {
  for (const { id, defaultMessage } of Object.values(messages)) defaultTable[id] = defaultMessage;
  return messages;
}
