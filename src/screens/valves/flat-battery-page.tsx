/*
 * Fills the status page for a valve with flat batteries: an icon for the battery level, the
 * explanation with the valve's name, and buttons that open the battery help.
 */
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { Icon } from "@/icons/icon";
import { batteryMap } from "@/icons/level-icons";
import { openBatteryHelp, type ValveOnBatteries } from "./battery-help";
import { PageText, ValveStatusPage } from "./layout";
import { flatBatteryMessages as messages } from "./messages";

/** Stands for the page of a valve that its batteries no longer move. */
export function FlatBatteryPage(valve: ValveOnBatteries) {
  // The props are exactly what the battery help needs to know of a valve, so a caller can spread
  // such a valve into this page.
  const { name, deviceId, battery } = valve;
  const help = () => openBatteryHelp({ name, deviceId, battery });
  // A battery level that has no icon in the map is shown as empty, which fits the only occasion
  // for this page.
  return (
    <ValveStatusPage
      header={{ title: name, id: deviceId }}
      icon={<Icon type={batteryMap[battery] ?? "BATTERY_EMPTY"} size="XLARGE" />}
      title={messages.title}
      buttons={
        <>
          <Button.Secondary message={messages.refresh} onPress={help} hasNoMargin />
          <Button.Secondary message={messages.help} onPress={help} hasNoMargin />
        </>
      }
    >
      <PageText>{{ ...messages.text1, values: { name } }}</PageText>
      <PageText>{messages.text2}</PageText>
      <PageText>{messages.text3}</PageText>
      <WarningBox text={messages.tip} noTitle isSmall isSapphire />
    </ValveStatusPage>
  );
}
