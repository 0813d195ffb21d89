import { ScrollView, StyleSheet } from "react-native";
import { useSelector } from "react-redux";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { InstallItems } from "@/parts/install/install-items";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { getShowCorvelHub } from "@/state/install/selectors";
import { TextMedium5 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { heatingMessages, messages } from "./messages";
import { heatingOptions, hubOptions } from "./options";

/** What can be added to the heating. It takes a hub, so a home without one begins there. */
export function InstallCorvelHeating() {
  const lacksHub = useSelector(getShowCorvelHub);
  return (
    <InstallScreenWrapper back={() => void corvelNavigate.pop()}>
      <ScrollView style={styles.page}>
        <WidthContainer style={styles.content}>
          <TextMedium5 role="heading" style={styles.title}>
            {lacksHub ? messages.selectHubTitle : heatingMessages.instruction}
          </TextMedium5>
          <InstallItems options={lacksHub ? hubOptions : heatingOptions} empty={heatingMessages.nothing} />
        </WidthContainer>
      </ScrollView>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.colors.white },
  content: { paddingHorizontal: size.ss8 },
  title: { marginBottom: size.ss6 },
});
