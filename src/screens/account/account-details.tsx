import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { useTrackView } from "@/components/analytics/use-track-view";
import { DualLine, DualLineIcon } from "@/components/cell/line-rows";
import { FormRows } from "@/components/form/form-page";
import { TextWithLink } from "@/components/text/formatted-text";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { appInfo } from "@/phone/app-info";
import { requestErrorAlert } from "@/state/alerts/actions";
import { MY_ACCOUNT_ALERT_ID } from "@/state/alerts/ids";
import { screenIds as trackedIds } from "@/state/analytics/screen-names";
import { openWebSSO } from "@/state/application/actions";
import { getCannotModifyDetails, getIsFlstLogin } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { type FieldKey, fieldKeys } from "@/state/user/actions";
import * as user from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { AccountPage, Section } from "./account-page";
import { messages } from "./messages";

interface EditableCellProps {
  text: MessageDescriptor;
  subtext?: string;
  onPress: () => void;
  editDisabled: boolean;
  qaName: string;
}

const EditableCell = ({ text, subtext = "", onPress, editDisabled, qaName }: EditableCellProps) =>
  editDisabled ? (
    <DualLine text={text} subtext={subtext} />
  ) : (
    <DualLineIcon
      text={text}
      subtext={subtext}
      icon="EDIT"
      horizontalIconPosition="RIGHT"
      onPress={onPress}
      qaName={qaName}
    />
  );

const joinWith = (separator: string, ...parts: string[]) => parts.filter(Boolean).join(separator);

function Address() {
  const address = useSelector(user.getAddress);
  const town = joinWith(", ", useSelector(user.getUserCity), useSelector(user.getPostcode));
  return (
    <View style={styles.address}>
      <TextMedium2 role="heading">{messages.address}</TextMedium2>
      <TextRegular2>{joinWith("\n", address, town)}</TextRegular2>
      {screens.has(screenIds.addressBook) && (
        <TextWithLink
          message={messages.addressBook}
          onPress={() => void corvelNavigate.push(screenIds.addressBook)}
        />
      )}
    </View>
  );
}

const useDetail = (field: FieldKey) =>
  useWanted(useStored(user.getPlaceOfDetail, field), useSelector(user.getUser)[field]);

/** Who the signed-in user is, and how they can be reached. */
export function AccountDetails() {
  const dispatch = useDispatch();
  const editDisabled = useSelector(getCannotModifyDetails);
  const isFlst = useSelector(getIsFlstLogin);
  const name = joinWith(" ", useSelector(user.getUserFirstName), useSelector(user.getUserLastName)).trim();
  const email = useDetail(fieldKeys.EMAIL);
  const mobile = useDetail(fieldKeys.MOBILE);
  const phone = useDetail(fieldKeys.PHONE);
  const shop = useStored(getConfig, "shop:url");
  useTrackView(trackedIds.info);

  const edit = (editingFieldKey: FieldKey) => () => {
    if (isFlst) {
      dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    const isEmail = editingFieldKey === fieldKeys.EMAIL;
    const screen = isEmail ? screenIds.accountEditEmail : screenIds.accountEditNumber;
    void corvelNavigate.push(screen, { editingFieldKey });
  };
  const version = `${appInfo.version} (${appInfo.buildNumber})`;
  const sections = [
    <Section key="info">
      <TextMedium4 role="heading">{messages.info}</TextMedium4>
      <FormRows>
        {name !== "" && <DualLine text={messages.name} subtext={name} />}
        <EditableCell
          text={messages.email}
          subtext={email}
          onPress={edit(fieldKeys.EMAIL)}
          editDisabled={editDisabled}
          qaName="edit-email-cell"
        />
        <EditableCell
          text={messages.mobile}
          subtext={mobile}
          onPress={edit(fieldKeys.MOBILE)}
          editDisabled={editDisabled}
          qaName="edit-mobile-cell"
        />
        <EditableCell
          text={messages.phone}
          subtext={phone}
          onPress={edit(fieldKeys.PHONE)}
          editDisabled={editDisabled}
          qaName="edit-landline-cell"
        />
      </FormRows>
      <Address />
    </Section>,
    <Section key="app">
      <View style={styles.app}>
        <TextRegular2>{{ ...messages.version, values: { version } }}</TextRegular2>
        <Touchable
          a11y={{ label: messages.webAccount, role: "link" }}
          onPress={() => dispatch(openWebSSO(String(shop)))}
        >
          <TextMedium2 style={styles.link}>{messages.webAccount}</TextMedium2>
        </Touchable>
      </View>
    </Section>,
  ];
  return (
    <AccountPage
      title={messages.accountDetails}
      includedAlerts={[MY_ACCOUNT_ALERT_ID]}
      qaName="screen.account-details"
      sections={sections}
    />
  );
}

const styles = StyleSheet.create({
  address: { paddingVertical: size.ss6, gap: size.ss3 },
  app: { alignItems: "flex-end", gap: size.ss4 },
  link: { color: theme.colors.slate, textDecorationLine: "underline" },
});
