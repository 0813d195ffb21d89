import { Record as ImmutableRecord } from "immutable";
import type { Secret } from "@/log/secret";

// Stored snapshots hold these names, so they must not change.
export const UserDetailsRecord = ImmutableRecord(
  {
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
  },
  "UserDetailsRecord",
);

export const ProfilePictureRecord = ImmutableRecord({ etag: "", url: "" }, "ProfilePictureRecord");

export const UserRecord = ImmutableRecord(
  {
    userDetails: UserDetailsRecord(),
    alerts: {} as Record<string, unknown>,
    media: { allowAnalyticsSharing: false },
    profilePicture: ProfilePictureRecord(),
    editingField: false,
    editFieldSuccess: false,
    editFieldError: false,
    verifyingContact: false,
  },
  "UserRecord",
);
export type UserState = ReturnType<typeof UserRecord>;
