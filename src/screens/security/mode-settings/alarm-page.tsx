import { type ReactNode, useLayoutEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { refreshSecurity } from "@/state/security/actions";
import { getSecurityState } from "@/state/security/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { NotReady } from "../not-ready";

interface AlarmPageProps {
  title: MessageDescriptor | string;
  /** A second line under the title. */
  subtitle?: MessageDescriptor;
  /** What the back button does in place of leaving the page. */
  backAction?: () => void;
  /** Stands under the content, whatever of that shows. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page about the alarm of the home. It needs to know that. */
export function AlarmPage({ footer, children, ...header }: AlarmPageProps) {
  const dispatch = useDispatch();
  const isKnown = useSelector(getSecurityState) !== undefined;
  // A link may lead here before anything else has read the alarm.
  useLayoutEffect(() => {
    if (!isKnown) dispatch(refreshSecurity({ full: true }));
  }, [isKnown, dispatch]);
  return (
    <Screen {...header} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <Toaster />
      <ResponsiveContainer before={<Alert />} tabletHeight="85%">
        {isKnown ? (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <WidthContainer>{children}</WidthContainer>
            </ScrollView>
            {footer}
          </>
        ) : (
          <NotReady />
        )}
      </ResponsiveContainer>
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: size.ss8 } });
