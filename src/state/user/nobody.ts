import type { Secret } from "@/log/secret";

/** The details of a user of whom nothing is known. */
export const NOBODY = {
  id: "",
  username: "",
  firstName: "",
  lastName: "",
  address: "",
  city: "",
  country: "GB",
  countryCode: "GB",
  postcode: "",
  longitude: 0,
  latitude: 0,
  pin: undefined as Secret | undefined,
  email: "",
  mobile: "",
  phone: "",
  timezone: "",
  locale: "en-GB",
  temperatureUnit: "C",
};
