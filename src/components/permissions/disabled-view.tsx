import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { showDialog } from "@/phone/dialogs";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { theme } from "@/theme/theme";

interface DisabledViewProps {
  /** Why the content can't be used. A press says so, also where no page shows alerts. */
  reason?: MessageDescriptor;
  /** Of the content. */
  name?: string;
}

/** Lies over the content of the view that it stands in: takes its touches and its focus, and is read as disabled. */
export const DisabledView = ({ reason, name }: DisabledViewProps) => (
  <Touchable
    a11y={{ label: name || a11yMessages.a11yDisabled, hint: reason }}
    qa={["disabled-view"]}
    role={reason ? "button" : "group"}
    aria-disabled={!reason}
    onPress={() => reason && void showDialog({ title: formatMessage(reason) })}
    style={styles.cover}
  />
);

const styles = StyleSheet.create({
  cover: {
    position: "absolute",
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    backgroundColor: theme.colors.transparentWhite,
    ...css({ cursor: "not-allowed" }),
  },
});
