/*
 * Offers three answers to the question of a keypad PIN: choose one now, be reminded, or ignore it.
 * All three push a screen and record an answer in the store, and only ignoring adds the dismiss
 * flag. The caller controls the visibility, so the sheet itself doesn't hide after an answer.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Button } from "@/components/button/button";
import { PictureView } from "@/components/cached-image/picture-view";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setKeepwardActionSheetSeen } from "@/state/security/people-actions";
import { getUserId } from "@/state/user/selectors";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { pinSheetMessages as messages } from "./messages";
import picture from "./voice-control.svg";

/** Asks users without a PIN to choose one. Whoever puts that off is shown where it can be done. */
export function KeepwardPinActionSheet({ isVisible }: { isVisible: boolean }) {
  const dispatch = useDispatch();
  const userId = useSelector(getUserId);
  const setPIN = () => {
    // The user's own id goes along, with one flag for changing the PIN and one that tells the
    // screen where the user came from.
    const props = { userId, changeKeypadPIN: true, fromActionSheet: true };
    void corvelNavigate.push(screenIds.securityInviteKeypad, props);
    dispatch(setKeepwardActionSheetSeen({}));
  };
  // The type is taken from the action creator, so the answers allowed here follow its parameter
  // when that changes.
  const putOff = (answer: Parameters<typeof setKeepwardActionSheetSeen>[0]) => {
    void corvelNavigate.push(screenIds.securitySettings);
    dispatch(setKeepwardActionSheetSeen(answer));
  };
  // Closing the sheet without a choice takes this path too, so it never counts as a dismissal.
  const remind = () => putOff({});
  return (
    <ModalActionSheet
      isModalVisible={isVisible}
      onClose={remind}
      isButtonHidden
      buttons={[
        { title: messages.button1, action: setPIN },
        { title: messages.button2, action: remind, Component: Button.Secondary },
        { title: messages.button3, action: () => putOff({ dismiss: true }), Component: Button.Secondary },
      ]}
    >
      <View style={styles.content}>
        <PictureView source={picture} resizeMode="contain" style={styles.picture} />
        <TextMedium5Center role="heading">{messages.title}</TextMedium5Center>
        <TextRegular3Center>{messages.subtitle}</TextRegular3Center>
      </View>
    </ModalActionSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss5, paddingHorizontal: size.ss8 },
  picture: { width: 144, height: 62 },
});
