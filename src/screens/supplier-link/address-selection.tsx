import { View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Cell } from "@/components/cell/cell";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { StepPage } from "@/parts/install/step-page";
import { qvoSmartMeterLinkAccount } from "@/state/supplier-link/actions";
import { MULTIPLE_ADDRESSES } from "@/state/supplier-link/errors";
import * as link from "@/state/supplier-link/selectors";
import { useRequestEnd } from "@/state/use-request-end";
import { ErrorModal, errorModals } from "./error-modal";
import { addressMessages as messages } from "./messages";
import { getQVScreenIds, type JourneyProps } from "./tracking";

/** Asks which of the account's addresses is that of the home. */
export function AddressSelection({ isCADJourney }: JourneyProps) {
  const dispatch = useDispatch();
  useTrackView(getQVScreenIds({ isCADJourney }).qvAddress);
  const accessToken = useSelector(link.getAccessToken);
  const addresses = useSelector(link.getAddresses) ?? [];
  const linkingError = useSelector(link.getSmartMeterLinkingError);
  const isLinked = useSelector(link.getSmartMeterAccountLinked);
  const isLinking = Boolean(useSelector(link.getSmartMeterAccountLinking));
  const error = useModalVisible(false);
  const awaitEnd = useRequestEnd(isLinking, () => {
    if (isLinked) void corvelNavigate.push(screenIds.qvAccountSuccess, { isCADJourney });
    else if (linkingError !== MULTIPLE_ADDRESSES) error.open();
  });
  const choose = (address: string) => {
    if (!accessToken || isLinking) return;
    dispatch(qvoSmartMeterLinkAccount({ accessToken, address }));
    awaitEnd();
  };
  return (
    <>
      <StepPage
        title={messages.addressSelectionTitle}
        body={[messages.addressSelectionBody]}
        backAction={() => void corvelNavigate.pop()}
      >
        <View>
          {addresses.map(({ uuid, addressLabel }) => (
            <Cell
              key={uuid}
              onPress={() => choose(uuid)}
              isDisabled={isLinking}
              a11yMessage={addressLabel}
              noHorizontalPadding
            >
              <Cell.Text text={addressLabel} textLinesNumber={0} withIcon />
              <Cell.Icon type="FORWARD" />
            </Cell>
          ))}
        </View>
      </StepPage>
      <ErrorModal
        isOpen={error.isVisible}
        onClose={error.close}
        type={errorModals.LINKING}
        isCADJourney={isCADJourney}
      />
    </>
  );
}
