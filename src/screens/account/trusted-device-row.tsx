import { DateTime } from "luxon";
import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { forgetDevice } from "@/api/identity/trusted-devices";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Cell } from "@/components/cell/cell";
import { type Content, type VerticalIconPosition, verticalIconPosition } from "@/components/cell/cell-parts";
import type { IconType } from "@/icons/glyphs";
import { devConsole, TAGS } from "@/log/dev-console";
import { showDialog } from "@/phone/dialogs";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsFlstLogin } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { formatShortDay, inSentence } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { messages as general } from "@/texts/general";
import { trustedDeviceListMessages as messages } from "./messages";
import { shortenPhoneName } from "./phone-name";

interface DualLineDualIconProps {
  text?: Content;
  subtext?: Content;
  leftIcon: IconType;
  rightIcon?: IconType;
  verticalIconPosition?: VerticalIconPosition;
  isLarge?: boolean;
  hasKeyline?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
}

function DualLineDualIconRow(props: DualLineDualIconProps) {
  const { text, subtext, leftIcon, rightIcon, isLarge = false, onPress, ...row } = props;
  const { verticalIconPosition: place = verticalIconPosition.MIDDLE, ...cell } = row;
  return (
    <Cell
      {...cell}
      height={isLarge ? 128 : 64}
      alignItems={place === verticalIconPosition.TOP ? "flex-start" : undefined}
      onPress={onPress}
      a11yMessage={[text, subtext]}
      a11yHint={onPress && a11yMessages.a11yDoubleTapDelete}
    >
      <Cell.Icon type={leftIcon} paddingRight verticalIconPosition={place} />
      <Cell.Text text={text} subtext={subtext} withIcon={rightIcon !== undefined} />
      {rightIcon && <Cell.Icon type={rightIcon} />}
    </Cell>
  );
}

/** A row of two lines between two icons. */
export const DualLineDualIcon = Object.assign(DualLineDualIconRow, { verticalIconPosition });

const FORGET = 0;

interface TrustedDeviceRowProps {
  deviceKey: string;
  name?: string;
  ip?: string;
  /** In seconds. */
  lastSeen: number;
  onForgetDevice: (deviceKey: string) => void;
}

/** A trusted phone. A press asks whether to forget it. */
export function TrustedDeviceRow({ deviceKey, name, ip, lastSeen, onForgetDevice }: TrustedDeviceRowProps) {
  const dispatch = useDispatch();
  const isSupport = useSelector(getIsFlstLogin);
  const [isBusy, setIsBusy] = useState(false);
  const shownName = name ? shortenPhoneName(name) : formatMessage(messages.unknownDeviceName);
  const formattedDate = inSentence(formatShortDay(DateTime.fromSeconds(lastSeen)));
  const [date, address] = formatMessage(messages.lastSeen, { formattedDate, ip }).split("\n");

  const forget = async () => {
    if (isSupport) {
      dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION));
      return;
    }
    const answer = await showDialog({
      title: formatMessage(messages.confirmTitle),
      message: formatMessage(messages.areYouSure, { name: shownName }),
      buttons: [formatMessage(general.yes), formatMessage(general.no)],
      destructive: FORGET,
      isCancellable: true,
    });
    if (answer !== FORGET) return;
    setIsBusy(true);
    const [, error] = await forgetDevice(deviceKey);
    setIsBusy(false);
    if (error) devConsole.error(TAGS.AUTH, "Failed to forget a device: ", error);
    else onForgetDevice(deviceKey);
  };
  return (
    <DualLineDualIcon
      isLarge
      hasKeyline={false}
      leftIcon="PHONE"
      rightIcon="CLOSE"
      verticalIconPosition={DualLineDualIcon.verticalIconPosition.TOP}
      text={shownName}
      subtext={ip ? `${date}\n${address}` : date}
      isDisabled={isBusy}
      onPress={() => void forget()}
    />
  );
}
