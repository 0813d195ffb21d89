import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { BodyText, ContentScrollView, Title } from "@/components/text/content-styles";
import { WarningBox } from "@/components/warning-box/warning-box";
import { size, theme } from "@/theme/theme";
import { InstallScreen } from "./install-screen";
import type { SetUpPicture } from "./picture";

interface UpdatingProps {
  title: string;
  content: string;
  warning: string;
  imageSource: SetUpPicture;
  backAction?: () => void;
}

/** Something happens to a hub that takes its time. */
export const UpdatingComponent = ({ title, content, warning, imageSource, backAction }: UpdatingProps) => (
  <InstallScreen imageSource={imageSource} backAction={backAction} hideSettings>
    <ContentScrollView>
      <View style={styles.centred}>
        <IndeterminateCircularIndicator size={50} color={theme.colors.sapphire} />
        <Title role="heading" style={styles.text}>
          {title}
        </Title>
        <BodyText centered>{content}</BodyText>
      </View>
      <WarningBox text={warning} />
    </ContentScrollView>
  </InstallScreen>
);

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  text: { marginTop: size.ss6, textAlign: "center" },
});
