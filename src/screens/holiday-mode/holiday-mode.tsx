import { useState } from "react";
import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { holidayModeSettingsMessages, holidayModeMessages as messages } from "@/state/holiday-mode/messages";
import { useSetHolidayMode } from "@/state/holiday-mode/operations";
import { getIsHolidayModeEnabled } from "@/state/holiday-mode/selectors";
import { alertIds } from "./alert-ids";
import { Enabled } from "./enabled";
import { SetUp } from "./set-up";

/** Sets a holiday for the whole home, or shows the one that is set. */
export function HolidayMode() {
  const isEnabled = useSelector(getIsHolidayModeEnabled);
  const [isEditing, setIsEditing] = useState(false);
  // Somebody else has ended the holiday. What is in the form is a new one from now on.
  if (isEditing && !isEnabled) setIsEditing(false);
  const operation = useSetHolidayMode();
  const cancelEditing = () => setIsEditing(false);
  useBackControl(cancelEditing, isEditing);

  // Zones take a holiday one after the other. The form stays until all have answered.
  const isSettingUp = isEditing || !isEnabled || operation.isLoading;
  return (
    <Container>
      <Header
        // A screen reader starts anew when the form gives way to the holiday, and the other way round.
        key={String(isSettingUp)}
        title={messages.title}
        hideSettings
        backIcon={isEditing ? "CLOSE" : "BACK"}
        backAction={isEditing ? cancelEditing : undefined}
        a11yBackMessage={isEditing ? holidayModeSettingsMessages.closeButton : undefined}
        showLastUpdated={!isSettingUp}
        a11yFocusOnTitle
      />
      <Alert includedAlerts={alertIds} />
      {isSettingUp ? (
        <SetUp isEditing={isEditing} cancelEditingHolidayMode={cancelEditing} operation={operation} />
      ) : (
        <Enabled startEditingHolidayMode={() => setIsEditing(true)} />
      )}
    </Container>
  );
}
