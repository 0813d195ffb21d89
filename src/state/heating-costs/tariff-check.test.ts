import { expect, it } from "vitest";
import { calculateNextShownTime } from "./tariff-check";

it.each([
  ["2024-01-10T12:00", "2024-04-15T00:00"],
  ["2024-04-14T23:59:59.999", "2024-04-15T00:00"],
  ["2024-04-15T00:00", "2024-10-15T00:00"],
  ["2024-10-14T09:00", "2024-10-15T00:00"],
  ["2024-10-15T00:00", "2025-04-15T00:00"],
  ["2024-12-31T23:00", "2025-04-15T00:00"],
])("after %s asks for the tariff again on %s", (date, next) => {
  expect(calculateNextShownTime(new Date(date))).toBe(new Date(next).getTime());
});
