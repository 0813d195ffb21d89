import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch } from "react-redux";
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
