import { Closable } from "@/components/permissions/closable";
import type { ItemState } from "@/nodes/types";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import { getCameraSetting } from "@/state/cameras/selectors";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { getMissingRight } from "@/state/permissions/closed-reason";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { CellToggle } from "./cell-toggle";

interface SettingProps {
  /** Of the camera. */
  id: string;
  /** What the camera service calls it. */
  setting: keyof ItemState;
  text: MessageDescriptor;
  hasKeyline?: boolean;
}

interface SettingToggleProps extends SettingProps {
  supportText?: MessageDescriptor;
  /** What the service takes for on and off. */
  values?: readonly [on: unknown, off: unknown];
  /** Asked before it goes off. */
  confirmOff?: () => Promise<boolean>;
  /** Why it can't be switched now. Without it, that is the user's own right alone. */
  getReason?: (state: RootState, id: string) => MessageDescriptor | undefined;
  qaName?: string;
}

/** Switches one setting of a camera. */
export function SettingToggle(props: SettingToggleProps) {
  const { id, setting, text, hasKeyline = true, supportText, values = [true, false], confirmOff } = props;
  const { getReason = getMissingRight, qaName = setting } = props;
  const [on, off] = values;
  const held = useStored(getCameraSetting, id, setting);
  const { updateCamera } = useUpdateCamera(id);
  const isOn = held !== undefined && held !== off;
  const toggle = async () => {
    if (isOn && confirmOff && !(await confirmOff())) return;
    await updateCamera({ [setting]: isOn ? off : on });
  };
  return (
    <Closable reason={useStored(getReason, id)} name={text}>
      <CellToggle
        text={text}
        supportText={supportText}
        qaName={qaName}
        hasKeyline={hasKeyline}
        on={isOn}
        toggle={() => void toggle()}
      />
    </Closable>
  );
}

interface SettingPickerProps extends SettingProps {
  /** By the values that the service takes. Any other one is shown as no choice. */
  options: Record<string, MessageDescriptor>;
  onChosen?: (value: string) => void;
}

/** Chooses one of a few values of a camera's setting. */
export function SettingPicker(props: SettingPickerProps) {
  const { id, setting, text, hasKeyline = true, options, onChosen } = props;
  const held = useStored(getCameraSetting, id, setting);
  const { updateCamera } = useUpdateCamera(id);
  const choose = (value?: string) => {
    if (!value) return;
    void updateCamera({ [setting]: value });
    onChosen?.(value);
  };
  return (
    <Closable reason={useStored(getMissingRight)} name={text}>
      <ProductControlSelectPicker<string | undefined>
        title={text}
        qaName={setting}
        hasKeyline={hasKeyline}
        value={typeof held === "string" && held in options ? held : undefined}
        options={Object.entries(options).map(([value, label]) => ({ value, label }))}
        onChange={choose}
      />
    </Closable>
  );
}
