import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { screenIds as trackedIds } from "@/state/analytics/screen-names";
import { logOutRN } from "@/state/application/actions";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3, TextMedium5, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { conflictMessages as messages } from "./messages";

interface VerificationConflictProps {
  mobile: string;
  /** The user's own address. */
  email: string;
}

/** The number already belongs to another account. */
export function VerificationConflict({ mobile, email }: VerificationConflictProps) {
  const dispatch = useDispatch();
  const contact = useModalVisible(false);
  const restart = () => void corvelNavigate.pushOrPopToRoute(screenIds.accountVerifyNumber, { mobile: "" });
  const ways = [
    { message: messages.verifiedNumberConflictLogout, onPress: () => dispatch(logOutRN()), qaName: "logout" },
    { message: messages.verifiedNumberConflictRestart, onPress: restart, qaName: "restart-auth" },
    {
      message: messages.verifiedNumberConflictTechSupport,
      onPress: contact.open,
      qaName: "contact-support",
    },
  ];
  return (
    <FormPage hideBackButton qaName="screen.account-details.verification-conflict">
      <View style={styles.icon}>
        <StatusCircle type="EXCLAMATION" />
      </View>
      <TextMedium5 role="heading">{messages.verifiedNumberConflictTitle}</TextMedium5>
      <TextRegular2>{formatMessage(messages.verifiedNumberConflictBodyTop, { mobile })}</TextRegular2>
      <TextMedium3>{email}</TextMedium3>
      <TextRegular2>{formatMessage(messages.verifiedNumberConflictBodyBottom, { mobile })}</TextRegular2>
      <View style={styles.buttons}>
        {ways.map(({ qaName, ...button }) => (
          <View key={qaName}>
            <Button.Secondary isXSmall inlineBlock qaName={qaName} {...button} />
          </View>
        ))}
      </View>
      <ContactActionSheet
        isOpen={contact.isVisible}
        onCancel={contact.close}
        contactOptions={[contactOptions.LIVE_CHAT]}
        type="MFA"
        screenId={trackedIds.mfaSetupNumberAlreadyRegistered}
        communityEnabled
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  icon: { alignItems: "center" },
  buttons: { alignItems: "flex-end", gap: size.ss4 },
});
