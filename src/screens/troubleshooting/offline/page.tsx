import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { WidthContainer } from "@/components/screen/width-container";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { JourneyPicture, type ShownDevice } from "./device-picture";

interface PageProps extends ShownDevice {
  title: MessageDescriptor;
  text: MessageDescriptor;
  back: () => void;
  /** The buttons. */
  children: ReactNode;
}

/** A page before or after the questions: the device, what there is to say of it, and what can be done. */
export function Page({ title, text, back, children, ...device }: PageProps) {
  const isSideways = useIsSideways();
  const picture = (
    <View style={styles.picture}>
      <JourneyPicture {...device} />
    </View>
  );
  return (
    <InstallScreenWrapper back={back} overrideBackButton showCloseIcon includedAlerts={[]}>
      <ScrollView contentContainerStyle={[styles.page, isSideways && styles.sideways]}>
        {isSideways && picture}
        <View style={[styles.column, isSideways && styles.beside]}>
          <WidthContainer style={styles.texts}>
            {!isSideways && picture}
            <TextMedium5 role="heading">{title}</TextMedium5>
            <TextRegular3>{text}</TextRegular3>
          </WidthContainer>
          <WidthContainer style={styles.buttons}>{children}</WidthContainer>
        </View>
      </ScrollView>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: size.ss8, paddingHorizontal: size.ss8 },
  sideways: { flexDirection: "row", alignItems: "center", gap: size.ss8 },
  column: { flexGrow: 1, justifyContent: "space-between", gap: size.ss8 },
  beside: { flexShrink: 1, flexBasis: 0 },
  picture: { alignItems: "center" },
  texts: { minWidth: 0, gap: size.ss6 },
  buttons: { minWidth: 0, gap: size.ss5 },
});
