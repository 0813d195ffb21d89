import { closedToLinks, defineScreens, openToLinks } from "@/navigation/screen-table";

const screens = defineScreens({
  securityPeople: openToLinks(async () => (await import("./people")).People),
  securityPeopleUserProfile: closedToLinks(async () => (await import("./user-profile")).UserProfile),
  securityInviteRole: closedToLinks(async () => (await import("./invite-role")).InviteRole),
  securityInviteDetails: closedToLinks(async () => (await import("./invite-details")).InviteDetails),
  securityTimedAccess: closedToLinks(async () => (await import("./timed-access")).TimedAccess),
  securityInviteKeypad: closedToLinks(async () => (await import("./key-pad")).KeyPad),
  securityMyKeypadPINSettings: openToLinks(async () => (await import("./my-keypad-pin")).MyKeypadPIN),
});

export default screens;

declare module "@/navigation/screen-props" {
  interface ScreenProps extends PropsOfList<typeof screens> {}
}
