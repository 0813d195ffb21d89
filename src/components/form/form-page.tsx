import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { KeyboardAwareScreen } from "@/components/pages/keyboard-aware-screen";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { size } from "@/theme/theme";

interface FormContentProps {
  /** The alerts that concern this page; without them it shows all. */
  includedAlerts?: string[];
  /** The frame around it tells all alerts. */
  isFramed?: boolean;
  /** What ends the form. It stands at the bottom of the page. */
  actions?: ReactNode;
  children?: ReactNode;
}

/** Fields, and the buttons that hand them in, for a page that has a header already. */
export const FormContent = ({ includedAlerts, isFramed, actions, children }: FormContentProps) => (
  <>
    {!isFramed && <Alert includedAlerts={includedAlerts} />}
    <KeyboardAwareScreen>
      <WidthContainer style={styles.column}>
        <View style={styles.fields}>{children}</View>
        {actions && <View style={styles.actions}>{actions}</View>}
      </WidthContainer>
    </KeyboardAwareScreen>
  </>
);

type FormPageProps = ComponentProps<typeof Screen> & FormContentProps;

/** A page with fields, and the buttons that hand them in. */
export const FormPage = ({ includedAlerts, actions, children, ...screen }: FormPageProps) => (
  <Screen hideSettings a11yFocusOnTitle contentAlignment="stretch" {...screen}>
    <FormContent includedAlerts={includedAlerts} actions={actions}>
      {children}
    </FormContent>
  </Screen>
);

/** Rows reach from edge to edge, so that their texts stand in line with those of the page. */
export const FormRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

const styles = StyleSheet.create({
  column: {
    flexGrow: 1,
    justifyContent: "space-between",
    paddingVertical: size.ss7,
    paddingHorizontal: size.ss8,
    gap: size.ss8,
  },
  rows: { marginHorizontal: -size.ss8 },
  fields: { gap: size.ss5 },
  actions: { gap: size.ss2 },
});
