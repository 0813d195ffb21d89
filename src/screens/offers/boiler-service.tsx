/*
 * Shows a one-off boiler service as a scrolling page: a coloured heading, a ticked list of what is
 * done, and buttons at the end. Both web addresses come from the configuration. Booking and
 * closing are reported to analytics before they act, and booking goes through `openWebSSO` while
 * the help page uses plain `openWeb`. A third button, leading to the appointments screen, appears
 * when the configuration and the user's country both allow it.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { CtaBox } from "@/components/text/content-styles";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { openWeb, openWebSSO } from "@/state/application/actions";
import { getConfig, getConfigText } from "@/state/config/selectors";
import { boilerService as tracking } from "@/state/offers/tracking";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { TextMedium3, TextMedium5Center, TextRegular3, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { boilerServiceMessages as messages } from "./messages";

/**
 * The order here is the order on the page. Each entry's `id` also serves as its React key, so an
 * entry must not be listed twice.
 */
const WHAT_IS_DONE = [messages.list1, messages.list2, messages.list3, messages.list4, messages.list5];

/** The same users have appointments in the menu of their account. */
const getHasAppointments = (state: RootState) =>
  getConfig(state, "features:appointments") === true && getUserCountry(state) === "GB";

/** Offers an engineer who looks after the boiler once. */
export function BoilerServiceUpsell() {
  const dispatch = useDispatch();
  // Booking and help are separate configuration entries, so either address can change without
  // touching this screen.
  const booking = useStored(getConfigText, "bookEngineerUrl");
  const help = useStored(getConfigText, "help:boilerServiceLink");
  // The selector yields a plain boolean, so unrelated changes of the state don't render the page
  // again. The flag is compared with `true` strictly: a text such as "true" would leave the button
  // out.
  const hasAppointments = useSelector(getHasAppointments);
  // Finds out at the moment of the press how the page was opened, because the same screen can
  // stand in a modal or on the stack of pages.
  const close = () => {
    dispatch(trackAction(tracking.screen, tracking.close));
    // A link opens the page among the others.
    const isModal = corvelNavigate.openModals.includes(screenIds.boilerServiceUpsell);
    // A modal has to be dismissed, while a page is popped from its stack. `void` marks that nobody
    // waits for the navigation to finish.
    void (isModal ? corvelNavigate.dismissModal() : corvelNavigate.pop());
  };
  // The action is tracked first and the web page opened second, so the press is recorded before
  // the user is led out of this screen.
  const book = () => {
    dispatch(trackAction(tracking.screen, tracking.book));
    dispatch(openWebSSO(booking));
  };
  return (
    <Container>
      <Header backAction={close} backIcon="CLOSE" hideSettings />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.hero}>
          <Icon type="SERVICE" size="XLARGE" colour={theme.colors.white} />
          <TextMedium5Center role="heading" style={styles.light}>
            {messages.headerTitle}
          </TextMedium5Center>
          <TextRegular3Center style={styles.light}>{messages.headerTitleSmall}</TextRegular3Center>
        </View>
        <WidthContainer style={styles.content}>
          <TextMedium3>{messages.title}</TextMedium3>
          <View role="list" style={styles.list}>
            {WHAT_IS_DONE.map((text) => (
              <View key={text.id} role="listitem" style={styles.line}>
                <Icon type="TICK_SIMPLE" />
                <TextRegular3 style={styles.text}>{text}</TextRegular3>
              </View>
            ))}
          </View>
        </WidthContainer>
        <CtaBox style={styles.end}>
          <Button message={messages.bookService} onPress={book} hasNoMargin />
          <Button.Secondary
            message={messages.learnMoreBtn}
            onPress={() => dispatch(openWeb(help))}
            hasNoMargin
          />
          {hasAppointments && (
            <Button.Flat
              message={messages.alreadyWithQv}
              onPress={() => void corvelNavigate.push(screenIds.appointments)}
              hasNoMargin
            />
          )}
        </CtaBox>
      </ScrollView>
    </Container>
  );
}

/**
 * `page` grows to at least the height of the scroll view, which gives the automatic margin of
 * `end` free space to push the buttons to the bottom. When the content is taller than the screen,
 * that margin shrinks to nothing and the buttons follow the text. `flex: 1` on `text` makes a long
 * line wrap beside its tick.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  end: { marginTop: "auto" },
  hero: { alignItems: "center", gap: size.ss4, padding: size.ss8, backgroundColor: theme.colors.slate },
  light: { color: theme.colors.white },
  content: { gap: size.ss6, padding: size.ss8, paddingBottom: 0 },
  list: { gap: size.ss4 },
  line: { flexDirection: "row", alignItems: "flex-start", gap: size.ss4 },
  text: { flex: 1 },
});
