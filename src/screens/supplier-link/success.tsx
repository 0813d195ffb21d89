import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { installCadMachine } from "@/state/install-cad/journey";
import { useSend } from "@/state/journeys/use-journey";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { successMessages as messages } from "./messages";
import { getQVScreenIds, type JourneyProps } from "./tracking";

/** Leads on to what the account was linked for. */
export function Success({ isCADJourney }: JourneyProps) {
  useTrackView(getQVScreenIds({ isCADJourney }).qvSuccess);
  const sendToSetUp = useSend(installCadMachine);
  const goOn = () => {
    if (isCADJourney) sendToSetUp("NEXT");
    else void corvelNavigate.push(screenIds.addGasTariffInfo, { backToStart: true });
  };
  return (
    <FormPage
      actions={
        <Button
          message={isCADJourney ? messages.successBtn : messages.signedInBtn}
          a11yMessage={isCADJourney ? messages.successBtnA11y : undefined}
          onPress={goOn}
          hasNoMargin
        />
      }
    >
      <StatusCircle />
      <TextMedium5 role="heading">
        {isCADJourney ? messages.successTitle : messages.signedInTitle}
      </TextMedium5>
      <TextRegular3>{isCADJourney ? messages.successDescription : messages.signedInDescription}</TextRegular3>
    </FormPage>
  );
}
