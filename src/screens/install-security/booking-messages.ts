/*
 * Holds the texts of the booking sheet, each with an id and an English default.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Code refers to the property names and translations to the ids, so wording can change while the
 * id stays.
 */
export const bookingMessages = defineMessages({
  bookEngineer: { id: "install-security.book-engineer.title", defaultMessage: "Book an engineer" },
  bookEngineerContent: {
    id: "install-security.book-engineer.content",
    defaultMessage: "One of our experts will fit your devices for you, and show you how they work.",
  },
  bookAppointment: {
    id: "install-security.book-engineer.book",
    defaultMessage: "Book an appointment",
  },
  notNow: { id: "install-security.book-engineer.not-now", defaultMessage: "Not now" },
});
