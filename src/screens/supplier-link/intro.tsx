import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { parseA11yText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { resetQVOState } from "@/state/supplier-link/actions";
import { TextMedium3, TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { introMessages as messages } from "./messages";
import { SupplierLogo } from "./supplier-logo";
import { eventIds, getQVScreenIds, type JourneyProps } from "./tracking";

/** Says what linking the account at the energy supplier is good for. */
export function Intro({ isCADJourney }: JourneyProps) {
  const dispatch = useDispatch();
  const { qvIntro } = getQVScreenIds({ isCADJourney });
  useTrackView(qvIntro);
  // What came of an earlier link would count as the outcome of this one.
  useEffect(() => void dispatch(resetQVOState()), [dispatch]);
  const goBack = () => {
    dispatch(trackAction(qvIntro, eventIds.backButton));
    void corvelNavigate.pop();
  };
  return (
    <FormPage
      backAction={goBack}
      actions={
        <Button
          message={messages.introButton}
          a11yMessage={messages.introButtonA11y}
          onPress={() => void corvelNavigate.push(screenIds.qvAccountLogin, { isCADJourney })}
          hasNoMargin
        />
      }
    >
      <View
        role="note"
        aria-label={parseA11yText(
          isCADJourney ? messages.introContainerA11yCAD : messages.introContainerA11y,
        )}
      >
        <View aria-hidden style={styles.texts}>
          <SupplierLogo />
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
        >
          <WarningBox text={messages.qvAccountNote} isSapphire noTitle isSmall showIcon />
        </Touchable>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ texts: { gap: size.ss5 } });
