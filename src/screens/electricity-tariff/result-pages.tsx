import { View } from "react-native";
import { TARIFFS } from "@/api/energy-tariffs";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { useBackControl } from "@/components/screen/back-handler";
import { Screen } from "@/components/screen/screen";
import { LoadingSpinner } from "@/components/status/loading-spinner";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { typeNames } from "@/nodes/profile";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { type TariffContext, tariffEntry } from "@/state/electricity-tariff/journey";
import { useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import { TextRegular3 } from "@/theme/text";
import { messages as general, endMessages as messages } from "./messages";
import { TariffPage } from "./tariff-page";

/** The tariff is being saved. */
export function Loading() {
  useBackControl(() => undefined);
  return (
    <Screen hideBackButton hideSettings isCentered>
      <LoadingSpinner />
    </Screen>
  );
}

const titles: Record<string, typeof messages.singleRateComplete> = {
  [TARIFFS.MULTI]: messages.multiRateComplete,
  [TARIFFS.AGILE]: messages.agileRateComplete,
};

export function Complete({ context }: { context: TariffContext }) {
  const send = useSend(tariffEntry);
  const { tariffType = "", supplier = "" } = context;
  return (
    <TariffPage
      title={{ ...(titles[tariffType] ?? messages.singleRateComplete), values: { supplier } }}
      picture={
        <View>
          <StatusCircle />
        </View>
      }
      qaName="tariff-complete"
      actions={<Button message={shared.done} onPress={() => send("NEXT")} isXtraSmall hasNoMargin />}
    >
      {tariffType === TARIFFS.MULTI && <TextRegular3>{messages.completeTip}</TextRegular3>}
    </TariffPage>
  );
}

const JOURNEY_POINT = "After entering ev tariff";

export function ErrorPage() {
  const send = useSend(tariffEntry);
  const contact = useModalVisible(false);
  const leave = () => send("NEXT");
  return (
    <>
      <TariffPage
        title={messages.putTariffError}
        body={[messages.putTariffErrorDetail]}
        back={leave}
        backIcon="CLOSE"
        picture={
          <View>
            <StatusCircle type="ERROR" />
          </View>
        }
        qaName="screen.ev-tarif.error"
        actions={
          <>
            <Button message={messages.tryAgain} onPress={() => send("RETRY")} hasNoMargin />
            <Button.Secondary message={general.callUs} onPress={contact.open} hasNoMargin />
          </>
        }
      />
      <ContactActionSheet
        isOpen={contact.isVisible}
        onCancel={contact.close}
        contactOptions={Object.values(ContactActionSheet.options)}
        type={typeNames.EV_CHARGER}
        pointOfUserJourney={JOURNEY_POINT}
      />
    </>
  );
}
