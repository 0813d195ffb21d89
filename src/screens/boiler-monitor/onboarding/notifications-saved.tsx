import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { UnorderedList } from "@/components/list/unordered-list";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { ContentScrollView } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { InstallScreen } from "@/parts/install/install-screen";
import { notificationSetupMessages as channelMessages } from "@/parts/notification-settings/messages";
import { type NotificationOptions, notificationTypes } from "@/state/notification-settings/options";
import { messages as general } from "@/texts/general";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { savedMessages as messages } from "./messages";

const returnToSteps = () => void corvelNavigate.popTo(screenIds.hsgOnboarding);

interface NotificationsSavedProps {
  /** Of the boiler monitor. */
  id: string;
  isSetting: boolean;
  notificationOptions: NotificationOptions;
}

/** Sums up how the user will hear of the boiler. */
export function NotificationsSaved({ notificationOptions }: NotificationsSavedProps) {
  const chosen = Object.values(notificationTypes).filter((type) => notificationOptions[type]);
  return (
    <InstallScreen backAction={returnToSteps} hideSettings>
      <ContentScrollView>
        <View style={styles.texts}>
          <StatusCircle />
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <TextRegular3>{messages.body}</TextRegular3>
          <UnorderedList items={chosen.map((type) => channelMessages[type])} scrollEnabled={false} />
        </View>
        <Button message={general.done} onPress={returnToSteps} hasNoMargin />
      </ContentScrollView>
    </InstallScreen>
  );
}

const styles = StyleSheet.create({ texts: { flexGrow: 1, gap: size.ss5, paddingBottom: size.ss8 } });
