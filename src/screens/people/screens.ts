import { defineScreens } from "@/navigation/screen-table";

export default defineScreens({
  securityPeople: { isOpenToLinks: true, load: async () => (await import("./people")).People },
  securityPeopleUserProfile: {
    isOpenToLinks: false,
    load: async () => (await import("./user-profile")).UserProfile,
  },
  securityInviteRole: { isOpenToLinks: false, load: async () => (await import("./invite-role")).InviteRole },
  securityInviteDetails: {
    isOpenToLinks: false,
    load: async () => (await import("./invite-details")).InviteDetails,
  },
  securityTimedAccess: {
    isOpenToLinks: false,
    load: async () => (await import("./timed-access")).TimedAccess,
  },
  securityInviteKeypad: { isOpenToLinks: false, load: async () => (await import("./key-pad")).KeyPad },
  securityMyKeypadPINSettings: {
    isOpenToLinks: true,
    load: async () => (await import("./my-keypad-pin")).MyKeypadPIN,
  },
});
