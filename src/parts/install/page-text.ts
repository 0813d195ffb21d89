import type { MessageDescriptor } from "@/texts/messages";

/** A text of the catalogue, or one that stands in every language as it is. */
export type PageText = MessageDescriptor | string;
