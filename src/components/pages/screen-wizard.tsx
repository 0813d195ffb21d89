import type { ReactNode } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Gutters } from "@/components/layout/device-size";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { KeyboardAwareScreen } from "./keyboard-aware-screen";
import { Header } from "./wizard-header";

export const doNothing = () => {};

interface ScreenWizardProps {
  /** Without it the phone's back control does nothing. */
  backAction?: () => void;
  isKeyboardAware?: boolean;
  children?: ReactNode;
}

/** A step of a guided set-up. */
export function ScreenWizard({ backAction, isKeyboardAware = false, children }: ScreenWizardProps) {
  const content = (
    <>
      {backAction && <Header backAction={backAction} />}
      <Gutters>{children}</Gutters>
    </>
  );
  return (
    <CorvelBackHandler backAction={backAction ?? doNothing}>
      {isKeyboardAware ? (
        <KeyboardAwareScreen>{content}</KeyboardAwareScreen>
      ) : (
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          {content}
        </ScrollView>
      )}
    </CorvelBackHandler>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { flexGrow: 1 } });
