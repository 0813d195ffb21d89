import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainerList } from "@/components/responsive/responsive-container-list";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { useHomeRefresh } from "@/parts/product-control/pull-to-refresh";
import { isIos } from "@/phone/profile";
import { type AlertRequest, requestAlert } from "@/state/alerts/actions";
import { holidayModeSettingsMessages, holidayModeMessages as messages } from "@/state/holiday-mode/messages";
import { useDisableHolidayMode } from "@/state/holiday-mode/operations";
import { getIsActive, getIsHolidayUnderWay, getIsHomeOutOfReach } from "@/state/holiday-mode/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { redrawInformationWidgets } from "@/state/widgets/actions";
import { size } from "@/theme/theme";
import { ZONES_OFFLINE } from "./alert-ids";
import { Leaving, Returning } from "./sections";

const zonesOffline: AlertRequest = {
  id: ZONES_OFFLINE,
  type: "ERROR",
  text: messages.allZonesOfflineBody,
  cta: [
    {
      type: "",
      payload: "",
      label: holidayModeSettingsMessages.heatingZoneOfflineNeedHelp,
      onPress(dismiss) {
        void corvelNavigate.push(screenIds.faq);
        dismiss(ZONES_OFFLINE);
      },
    },
  ],
};

interface EnabledProps {
  startEditingHolidayMode: () => void;
}

function ActionButtons({ startEditingHolidayMode }: EnabledProps) {
  const dispatch = useDispatch();
  const isActive = useSelector(getIsActive);
  const isOutOfReach = useSelector(getIsHomeOutOfReach);
  const closedReason = useSelector(getMissingRight);
  const isUnderWay = useSelector(getIsHolidayUnderWay);
  const { disableHolidayMode, isLoading } = useDisableHolidayMode();
  const end = async () => {
    if (isActive && isOutOfReach) dispatch(requestAlert(zonesOffline));
    // Only Android has widgets on its home screen.
    else if ((await disableHolidayMode()) && !isIos()) dispatch(redrawInformationWidgets());
  };
  return (
    <ButtonGradientOverlay>
      <CtaBox>
        <Closable reason={closedReason} name={messages.title} style={styles.buttons}>
          {!isActive && (
            <Button.Secondary
              message={messages.edit}
              onPress={startEditingHolidayMode}
              fluidWidth
              hasNoMargin
            />
          )}
          <Button
            message={isActive ? messages.stop : messages.cancel}
            a11yHint={isActive ? messages.a11yStopHolidayMode : messages.a11yCancelHolidayMode}
            fluidWidth
            hasNoMargin
            isLoading={isLoading || isUnderWay}
            onPress={() => void end()}
          />
        </Closable>
      </CtaBox>
    </ButtonGradientOverlay>
  );
}

/** The holiday that is set, and what can be done about it. */
export const Enabled = ({ startEditingHolidayMode }: EnabledProps) => (
  <View style={styles.page}>
    <ResponsiveContainerList
      components={[<Leaving key="leaving" />, <Returning key="returning" />]}
      refreshControl={useHomeRefresh()}
    />
    <ActionButtons startEditingHolidayMode={startEditingHolidayMode} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, minHeight: 0 },
  buttons: { flexDirection: "row", gap: size.ss5 },
});
