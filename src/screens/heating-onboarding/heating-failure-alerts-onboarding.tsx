/*
 * Introduces the heating alerts with a picture, a short text and a list of three points. It stores
 * nothing itself: its one button leads on to the alert settings.
 */
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { PictureView } from "@/components/cached-image/picture-view";
import { FormPage } from "@/components/form/form-page";
import { UnorderedList } from "@/components/list/unordered-list";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { messages as general } from "@/texts/general";
import { css } from "@/theme/browser-styles";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import hero from "./alerts-hero.svg";
import { alertsMessages as messages } from "./alerts-messages";

/** Explains how the home's heating is watched, before the user chooses how to hear of it. */
export function HeatingFailureAlertsOnboarding({ id }: { id?: string }) {
  // The id is handed on as it came, also when it is undefined. The flag tells the settings screen
  // that it was opened from the set-up.
  const next = () =>
    void corvelNavigate.push(screenIds.heatingFailureAlertsSettings, { id, isOnboarding: true });
  return (
    <FormPage actions={<Button message={general.next} onPress={next} />}>
      <View style={styles.hero}>
        <PictureView source={hero} resizeMode="cover" style={styles.picture} />
      </View>
      <TextMedium5 role="heading">{messages.title}</TextMedium5>
      <TextRegular3>{messages.body}</TextRegular3>
      <UnorderedList items={[messages.item1, messages.item2, messages.item3]} isSmall scrollEnabled={false} />
    </FormPage>
  );
}

/**
 * The picture lies absolutely inside the box, which sets the size: a width of 356 gives a height
 * of 200, but never more than half the window. Hiding the overflow cuts the picture to the round
 * corners.
 */
const styles = StyleSheet.create({
  hero: {
    width: "100%",
    aspectRatio: 1.78,
    ...css({ maxHeight: "50vh" }),
    borderRadius: size.br2,
    overflow: "hidden",
  },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
});
