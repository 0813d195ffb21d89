import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";

/** The valve whose batteries are low or flat. */
export interface ValveOnBatteries {
  deviceId: string;
  name: string;
  /** The level before the change, in steps from 0 to 5. */
  battery: number;
}

interface BatteryHelp extends ValveOnBatteries {
  /** Tells how long the valve needs, where the page before hasn't said so. */
  showTip?: boolean;
}

/** Shows how batteries are changed. From there the new ones are checked. */
export const openBatteryHelp = (help: BatteryHelp) =>
  void corvelNavigate.push(screenIds.trvReplacingBatteries, { ...help });
