import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { shouldRender } from "@/parts/navigation-menu/menu-item";
import { messages } from "@/parts/navigation-menu/messages";
import { parseAddress } from "@/phone/open-link";
import { trackAction } from "@/state/analytics/actions";
import { screenIds as trackedIds } from "@/state/analytics/screen-names";
import { getIsAccountUnsafe } from "@/state/app-menu/selectors";
import { getIsMfaActionRequired } from "@/state/application/selectors";
import { getConfig, getConfigText } from "@/state/config/selectors";
import { getIsUserTypeOwner } from "@/state/homes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { size } from "@/theme/theme";
import { userAccountMenu } from "./account-menu-items";
import { MenuPage } from "./menu-page";
import { MenuRows } from "./menu-rows";

const useFeature = (name: string) => useStored((state) => getConfig(state, `features:${name}`) === true);

/** The page belongs to the shop's site. */
const getReferFriendUrl = (state: RootState) =>
  parseAddress("refer-a-friend", getConfigText(state, "shop:url"))?.href ?? "";

/** Leads to everything that concerns the user's account. */
export function AccountMenu() {
  const dispatch = useDispatch();
  const securityIcon = useSelector(getIsAccountUnsafe) ? "LOCK_CLOSED_RED_DOT" : "LOCK_CLOSED";
  const isMFAActionRequired = useSelector(getIsMfaActionRequired);
  const values = {
    countryCode: useSelector(getUserCountry),
    isAppointmentsEnabled: useFeature("appointments"),
    isPaymentMethodsEnabled: useFeature("paymentMethods"),
    isAddressBookEnabled: useFeature("addressBook"),
    isOwner: useSelector(getIsUserTypeOwner),
    referFriendUrl: useSelector(getReferFriendUrl),
  };
  useTrackView(trackedIds.accountMenu);
  const items = userAccountMenu({ securityIcon, isMFAActionRequired });
  return (
    <MenuPage title={messages.account} qaName="menu.account">
      {isMFAActionRequired && (
        <View style={styles.reason}>
          <TextWithLink
            message={messages.accountClosed}
            onPress={() => void corvelNavigate.push(screenIds.accountSecurity)}
          />
        </View>
      )}
      <MenuRows
        items={items.filter((item) => shouldRender(item, values))}
        values={values}
        onPressItem={({ eventId }) => eventId && dispatch(trackAction(trackedIds.accountMenu, eventId))}
      />
    </MenuPage>
  );
}

const styles = StyleSheet.create({ reason: { paddingHorizontal: size.ss8, paddingVertical: size.ss5 } });
