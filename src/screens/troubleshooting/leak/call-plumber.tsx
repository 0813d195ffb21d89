/*
 * Offers a phone call and, if the configuration has a page for it, a search for a plumber on the
 * web. Either choice starts its action on the phone and then sends DONE with the chat so far,
 * which moves the leak chart from its plumber page to the closing message. Going back is left to
 * the caller, since the chart reaches this page from more than one question.
 */
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { WidthContainer } from "@/components/screen/width-container";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { openLink } from "@/phone/open-link";
import { callPhone } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import type { Send } from "@/state/journeys/chart";
import type { ChatList } from "@/state/troubleshooting/chat-items";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { transitions } from "./constants";
import { plumberMessages as messages } from "./messages";

interface CallPlumberProps {
  send: Send;
  /**
   * The chat so far. It is handed on unchanged as the answers of the DONE event.
   */
  data: ChatList;
  /**
   * Replaces the wrapper's own way back, because the earlier question is a state of the journey
   * and not a page on the navigation stack.
   */
  goBack: () => void;
}

/** Leads to somebody who can mend the leak. */
export function CallPlumber({ send, data, goBack }: CallPlumberProps) {
  const dispatch = useDispatch();
  // The number and the page both come from the configuration and may be undefined. The number is
  // checked on the tap, while a missing page takes away the second text and its button.
  const number = useStored(getConfig, "troubleshooting:plumberNumberQK") as string | undefined;
  const page = useStored(getConfig, "troubleshooting:plumberUrlNonQK") as string | undefined;
  // Both buttons end here, so the journey goes on whether or not the user reaches anybody.
  const goOn = () => send(transitions.DONE, { answers: data });
  // The call is dispatched before the journey moves on, since DONE takes the chart out of the
  // state that this page belongs to.
  const call = () => {
    if (number) dispatch(callPhone(number));
    goOn();
  };
  // Its button is drawn only when there is a page, so the check holds whenever it can be pressed.
  const find = () => {
    if (page) openLink(page);
    goOn();
  };
  return (
    <InstallScreenWrapper back={goBack} overrideBackButton showCloseIcon>
      <ScrollView>
        <WidthContainer style={styles.page}>
          <TextMedium5 role="heading">{messages.title}</TextMedium5>
          <TextRegular3>{messages.description1}</TextRegular3>
          <Button
            message={messages.callKelvaneEnergy}
            a11yHint={messages.callHint}
            onPress={call}
            hasNoMargin
          />
          {page && (
            <>
              <TextRegular3 style={styles.second}>{messages.description2}</TextRegular3>
              <Button.Secondary
                message={messages.findFixwellPros}
                a11yHint={messages.findHint}
                onPress={find}
                hasNoMargin
              />
            </>
          )}
        </WidthContainer>
      </ScrollView>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  page: { gap: size.ss6, padding: size.ss8 },
  second: { marginTop: size.ss6 },
});
