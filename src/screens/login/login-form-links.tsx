/*
 * Shows the links below the sign-in form: the forgotten password sheet, account creation and the
 * demo mode. Every press passes through one guard, so that nothing here starts while a sign-in is
 * under way. The sheet's code is fetched at the first press on its link, and the sheet then stays
 * mounted for later openings.
 */
import { lazy, Suspense, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { loadCode } from "@/phone/installed-app";
import { trackAction } from "@/state/analytics/actions";
import { createAccountActionName, loginScreenName } from "@/state/analytics/screen-names";
import { startDemoMode } from "@/state/demo-mode/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

// The sheet is only for those who ask for it; the screen shows without its code.
const ForgottenPasswordSheet = lazy(async () => ({
  default: (await loadCode(() => import("./forgotten-password-sheet"))).ForgottenPasswordSheet,
}));

interface LinkProps {
  text: MessageDescriptor;
  /**
   * Spoken instead of the visible text; without it the text itself is the label.
   */
  label?: MessageDescriptor;
  hint?: MessageDescriptor;
  qaName: string;
  onPress: () => void;
}

const Link = ({ text, label = text, hint, qaName, onPress }: LinkProps) => (
  <Touchable a11y={{ label, hint, role: "link" }} qa={[qaName]} onPress={onPress} style={styles.link}>
    <TextMedium2 style={styles.text}>{text}</TextMedium2>
  </Touchable>
);

/** The other ways on from the sign-in screen. */
export function LoginFormLinks({ isDisabled }: { isDisabled: boolean }) {
  const dispatch = useDispatch();
  // "unused" keeps the lazy sheet out of the tree, so its code isn't requested. "closed" differs
  // from it: the sheet stays mounted with isOpen false, which lets it finish its dismissal and run
  // onPressAfterDismiss. Going back to "unused" would remove it before that step.
  const [sheet, setSheet] = useState<"unused" | "open" | "closed">("unused");
  // Wraps a step into a press handler. The links don't look disabled while isDisabled is true; the
  // press is simply dropped.
  const leave = (step: () => void) => () => {
    if (!isDisabled) step();
  };
  return (
    <View>
      <View style={styles.row}>
        <Link
          text={messages.forgotYourPassword}
          label={messages.forgottenPassword}
          hint={a11yMessages.a11yDoubleTapChangePassword}
          qaName="needHelp"
          onPress={leave(() => setSheet("open"))}
        />
        <Link
          text={messages.createAccount}
          qaName="create-account"
          onPress={leave(() => {
            // Tracked before the push, so the action is recorded against the sign-in screen.
            dispatch(trackAction(loginScreenName, createAccountActionName));
            void corvelNavigate.push(screenIds.createAccount);
          })}
        />
      </View>
      <View style={styles.demo}>
        <Link
          text={messages.startDemo}
          qaName="start-demo"
          onPress={leave(() => dispatch(startDemoMode()))}
        />
      </View>
      {sheet !== "unused" && (
        <Suspense fallback={<AwaitedCode />}>
          <ForgottenPasswordSheet isOpen={sheet === "open"} onClose={() => setSheet("closed")} />
        </Suspense>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  demo: { alignItems: "center", marginTop: size.ss7 },
  link: { minHeight: 44, justifyContent: "center" },
  text: { color: theme.colors.slate, textDecorationLine: "underline" },
});
