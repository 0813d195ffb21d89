/*
 * Opens the way into linking the energy account and clears the stored outcome of any earlier
 * attempt. The journey flag picks the texts and the analytics name, and goes along to the login
 * page, which needs it to choose its request. Outside the display journey a note also leads
 * straight to the gas tariff, for users without an online account.
 */
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { parseA11yText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useTrackView } from "@/components/analytics/use-track-view";
import { useBackControl } from "@/components/screen/back-handler";
import { useFocusOnOpen } from "@/components/screen/focus-on-open";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { StepPage } from "@/parts/install/step-page";
import { trackAction } from "@/state/analytics/actions";
import { resetQVOState } from "@/state/supplier-link/actions";
import { TextMedium3, TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { introMessages as messages } from "./messages";
import { SupplierPicture } from "./supplier-logo";
import { eventIds, getQVScreenIds, type JourneyProps } from "./tracking";

/** Says what linking the account at the energy supplier is good for. */
export function Intro({ isCADJourney }: JourneyProps) {
  const dispatch = useDispatch();
  const { qvIntro } = getQVScreenIds({ isCADJourney });
  useTrackView(qvIntro);
  // What came of an earlier link would count as the outcome of this one.
  useEffect(() => void dispatch(resetQVOState()), [dispatch]);
  // This ref sits on the outer view, whose label speaks for all the texts inside. Those are hidden
  // from screen readers, as they would otherwise be read a second time. A change to the visible
  // texts therefore needs the same change in the label.
  const texts = useRef<View>(null);
  useFocusOnOpen(texts, true);
  const leave = () => void corvelNavigate.pop();
  // Tracks first and then leaves by the same path as the back control, so the two differ only in
  // the count.
  const goBack = () => {
    dispatch(trackAction(qvIntro, eventIds.backButton));
    leave();
  };
  // Only presses on the arrow are counted.
  useBackControl(leave);
  const link = {
    text: messages.introButton,
    label: messages.introButtonA11y,
    // Without the flag the login page would take this for the heating journey, as a missing flag
    // counts as false.
    onPress: () => void corvelNavigate.push(screenIds.qvAccountLogin, { isCADJourney }),
  };
  return (
    <StepPage picture={<SupplierPicture />} buttons={[link]} backAction={goBack}>
      <View
        ref={texts}
        role="note"
        aria-label={parseA11yText(
          isCADJourney ? messages.introContainerA11yCAD : messages.introContainerA11y,
        )}
      >
        <View aria-hidden style={styles.texts}>
          <TextMedium5>{messages.introTitle}</TextMedium5>
          <TextMedium3>{messages.introSubTitle}</TextMedium3>
          <TextRegular3>
            {isCADJourney ? messages.introDescriptionCAD : messages.introDescription}
          </TextRegular3>
        </View>
      </View>
      {!isCADJourney && (
        <Touchable
          a11y={{ role: "button", label: messages.qvAccountNote }}
          onPress={() => void corvelNavigate.push(screenIds.addGasTariffInfo)}
          style={styles.note}
        >
          <WarningBox text={messages.qvAccountNote} isSapphire noTitle isSmall showIcon />
        </Touchable>
      )}
    </StepPage>
  );
}

const styles = StyleSheet.create({ texts: { gap: size.ss4 }, note: { marginTop: size.ss6 } });
