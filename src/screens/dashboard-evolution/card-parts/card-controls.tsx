import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Closable } from "@/components/permissions/closable";
import { Toggle } from "@/components/selection/toggle";
import { opens } from "@/phone/launch-press";
import type { MessageDescriptor } from "@/texts/messages";

interface CardLinkProps {
  /** Of the product. */
  id: string;
  label: SpokenText;
  qa?: readonly string[];
  onPress: () => void;
  children: ReactNode;
}

/** A title that opens a screen by itself. */
export const CardLink = ({ id, label, qa, onPress, children }: CardLinkProps) => (
  <Touchable
    a11y={{ label, hint: a11yMessages.a11yDoubleTapOpen, role: "button" }}
    qa={qa}
    {...opens(id)}
    onPress={onPress}
    style={[styles.link, styles.control]}
  >
    {children}
  </Touchable>
);

interface CardToggleProps {
  name: string;
  isOn: boolean;
  isOnline: boolean;
  /** Why it can't be used now, if so. */
  closedReason?: MessageDescriptor;
  /** Gets what the user asks for. */
  onToggle: (isOn: boolean) => void;
}

/** A device that can't be reached shows as off. */
export const CardToggle = ({ name, isOn, isOnline, closedReason, onToggle }: CardToggleProps) => (
  <Closable reason={closedReason} name={name} style={styles.control}>
    <Toggle
      active={isOn && isOnline}
      isDisabled={!isOnline}
      padded={false}
      a11yMessage={name}
      qaName={name}
      onPress={onToggle}
    />
  </Closable>
);

const styles = StyleSheet.create({
  link: { flex: 1, minWidth: 0 },
  control: { pointerEvents: "auto" },
});
