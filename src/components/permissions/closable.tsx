import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { requestAlert } from "@/state/alerts/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";

interface ClosableProps {
  /** Why the controls can't be used now; nothing when they can. */
  reason?: MessageDescriptor;
  /** What they change, for those who hear the page. */
  name: MessageDescriptor | string;
  style?: ViewStyle;
  children: ReactNode;
}

/** Holds controls. When they can't be used, they look closed, and a press says why. */
export function Closable({ reason, name, style, children }: ClosableProps) {
  const dispatch = useDispatch();
  return (
    <View style={[style, reason && styles.closed]}>
      <View style={styles.content} {...{ inert: reason !== undefined }}>
        {children}
      </View>
      {reason && (
        <Touchable
          a11y={{ label: name, hint: reason, role: "button" }}
          onPress={() => dispatch(requestAlert({ text: reason }))}
          style={styles.cover}
        />
      )}
    </View>
  );
}

interface Control {
  onPress?: () => void;
  hint?: SpokenText;
}

/** The same for a single control that also tells something, and so stays readable while it is closed. */
export function useClosable(reason: MessageDescriptor | undefined, control: Control) {
  const dispatch = useDispatch();
  if (!reason) return { ...control, style: undefined };
  return { onPress: () => dispatch(requestAlert({ text: reason })), hint: reason, style: styles.closed };
}

const styles = StyleSheet.create({
  /** Takes no part in the layout. */
  content: { display: "contents" },
  closed: { opacity: 0.5 },
  cover: {
    position: "absolute",
    inset: 0,
    zIndex: 1,
    ...css({ cursor: "not-allowed" }),
  },
});
