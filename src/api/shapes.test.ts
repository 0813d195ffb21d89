import { expect, it } from "vitest";
import { moment, time } from "./shapes";

const NEW_YEAR = Date.UTC(2027, 0, 1);

it.each([
  [NEW_YEAR, NEW_YEAR, NEW_YEAR],
  [`${NEW_YEAR}`, NEW_YEAR, NEW_YEAR],
  ["2027-01-01T00:00:00Z", NEW_YEAR, "2027-01-01T00:00:00Z"],
  ["2027", NEW_YEAR, "2027"],
  ["soon", undefined, undefined],
  [null, undefined, undefined],
])("reads the time %j", (value, milliseconds, written) => {
  expect([time(value), moment(value)]).toEqual([milliseconds, written]);
});
