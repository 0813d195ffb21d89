import { type ReactNode, useSyncExternalStore } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { HeroPlain } from "@/components/hero/hero-frame";
import { HeroScreen } from "@/components/hero/hero-screen";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { Toaster } from "@/components/toast/toaster";
import { windowSize } from "@/phone/window";
import { useStored } from "@/state/use-stored";
import { TextRegular3Center } from "@/theme/text";
import { selectors, size } from "@/theme/theme";
import { DeviceOverview } from "./device-overview";
import { deviceSettingsMessages } from "./messages";
import { getName, getType } from "./selectors";

interface SettingsListPageProps {
  /** Of the device, product or group. */
  id: string;
  /** Heads the rows. Without it that is the name of the device. */
  name?: string;
  /** The name under which the list is reported. */
  trackedName?: string;
  /** Shows short messages, too. */
  hasToasts?: boolean;
  /** Stands above the rows in place of the device. */
  overview?: ReactNode;
  /** The rows. */
  children: ReactNode;
}

/** The frame of every list of settings, with the device above its rows. */
export function SettingsListPage({
  id,
  name,
  trackedName,
  hasToasts = false,
  overview = <DeviceOverview id={id} />,
  children,
}: SettingsListPageProps) {
  const window = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  // A low screen has no room for a picture that stays.
  const isUpright = window.height > window.width;
  // Somebody else may remove it meanwhile.
  const isGone = useStored(getType, { id }) === "";
  const ownName = useStored(getName, { id });
  return (
    <ViewTracker name={trackedName}>
      <Container>
        <Header
          title={deviceSettingsMessages.title}
          color={selectors.chalk}
          headingLevel={2}
          hideSettings
          a11yFocusOnTitle
        />
        <Alert />
        {hasToasts && <Toaster />}
        <HeroScreen heroChildren={!isUpright && overview}>
          <ScrollView style={styles.rows} contentContainerStyle={styles.content}>
            {isUpright && <HeroPlain isGreedy={false}>{overview}</HeroPlain>}
            {isGone ? (
              <TextRegular3Center style={styles.gone}>{deviceSettingsMessages.gone}</TextRegular3Center>
            ) : (
              <>
                <CellSectionTitle>{name ?? ownName}</CellSectionTitle>
                {children}
              </>
            )}
          </ScrollView>
        </HeroScreen>
      </Container>
    </ViewTracker>
  );
}

const styles = StyleSheet.create({
  rows: { flexGrow: 1, flexShrink: 1, flexBasis: 0, width: "100%" },
  content: { paddingBottom: size.ss8 },
  gone: { padding: size.ss8 },
});
