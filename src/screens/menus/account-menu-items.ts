import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { type MenuItemDefinition, opens } from "@/parts/navigation-menu/menu-item";
import { trackAction } from "@/state/analytics/actions";
import { eventIds, screenIds as trackedIds } from "@/state/analytics/screen-names";
import { getTokensRefreshed, openWebSSO } from "@/state/application/actions";

export interface AccountMenuValues {
  countryCode: string;
  isAppointmentsEnabled: boolean;
  isPaymentMethodsEnabled: boolean;
  isAddressBookEnabled: boolean;
  isOwner: boolean;
  referFriendUrl: string;
}

/** The screen shows what the session's tokens say of the user. */
const opensWithFreshTokens = (screen: PlainScreen): Partial<MenuItemDefinition<AccountMenuValues>> => ({
  screen,
  onPress(dispatch) {
    dispatch(getTokensRefreshed());
    void corvelNavigate.push(screen);
  },
});

interface AccountMenuState {
  securityIcon: IconType;
  /** Until the second factor is set up, the user gets no further than to where that is done. */
  isMFAActionRequired: boolean;
}

export const userAccountMenu = ({
  securityIcon,
  isMFAActionRequired: isDisabled,
}: AccountMenuState): MenuItemDefinition<AccountMenuValues>[] => [
  {
    id: "menu.account-security",
    icon: securityIcon,
    eventId: eventIds.tapAccountDetails,
    ...opensWithFreshTokens(screenIds.accountSecurity),
  },
  {
    id: "menu.my-account",
    icon: "USER_PROFILE",
    isDisabled,
    eventId: eventIds.tapAccountDetails,
    ...opensWithFreshTokens(screenIds.accountDetails),
  },
  {
    id: "menu.address-book",
    icon: "HOME",
    isDisabled,
    renderIf: ({ isAddressBookEnabled }) => isAddressBookEnabled,
    ...opens(screenIds.addressBook),
  },
  {
    id: "menu.orders",
    icon: "BOX",
    isDisabled,
    renderIf: ({ countryCode }) => countryCode === "GB" || countryCode === "IE",
    ...opens(screenIds.orders),
  },
  {
    id: "menu.appointments",
    icon: "SCHEDULE",
    isDisabled,
    renderIf: ({ countryCode, isAppointmentsEnabled }) => isAppointmentsEnabled && countryCode === "GB",
    ...opens(screenIds.appointments),
  },
  {
    id: "menu.payment-methods",
    icon: "PAYMENT",
    isDisabled,
    renderIf: ({ isPaymentMethodsEnabled }) => isPaymentMethodsEnabled,
    ...opens(screenIds.paymentDetails),
  },
  {
    id: "menu.refer-a-friend",
    icon: "REFER_A_FRIEND",
    rightIcon: "EXTERNAL_LINK",
    isDisabled,
    renderIf: ({ countryCode }) => countryCode === "GB",
    onPress(dispatch, { referFriendUrl }) {
      dispatch(trackAction(trackedIds.accountMenu, eventIds.tapReferFriend));
      dispatch(openWebSSO(referFriendUrl));
    },
  },
  {
    id: "menu.settings-change-password",
    icon: "FORGOTTEN_PASSWORD",
    isDisabled,
    eventId: eventIds.tapChangePassword,
    ...opens(screenIds.changePassword),
  },
];
