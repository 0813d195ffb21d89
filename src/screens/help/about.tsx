import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Screen } from "@/components/screen/screen";
import { Icon } from "@/icons/icon";
import { appInfo } from "@/phone/app-info";
import { getIsFlstLogin } from "@/state/application/selectors";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { aboutMessages as messages } from "./messages";

const APP_NAME = "Corvel";

/** Says which app this is, to whoever is asked for it. */
export function About() {
  const isFlst = useSelector(getIsFlstLogin);
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle qaName="screen.about">
      <View style={styles.content}>
        <Icon type="CORVEL_ICON" size="XLARGE" colour={theme.colors.slate} />
        <TextMedium5Center role="heading">{APP_NAME}</TextMedium5Center>
        <TextRegular3Center>
          {{ ...messages.version, values: { version: appInfo.version } }}
        </TextRegular3Center>
        {isFlst && <TextRegular3Center>{messages.support}</TextRegular3Center>}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss5, padding: size.ss9 },
});
