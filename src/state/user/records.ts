import { Record as ImmutableRecord } from "immutable";
import { NOBODY } from "./nobody";

// Stored snapshots hold these names, so they must not change.
export const UserDetailsRecord = ImmutableRecord(NOBODY, "UserDetailsRecord");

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
