import { type ReactNode, useState } from "react";
import { useDispatch } from "react-redux";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { BREAKPOINT_EXTRA_SMALL, currentBreakpoint } from "@/components/pages/breakpoints";
import { typeNames } from "@/nodes/profile";
import { ControlLayout } from "@/parts/product-control/control-layout";
import { changeBrightness, colorChanged } from "@/state/bulbs/actions";
import { type BulbChange, useUpdateBulb } from "@/state/bulbs/use-update-bulb";
import { getIsGroupForProduct, getTypeForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { type ChosenValue, ControlArea } from "./control-area";
import type { ControlProps } from "./controls";
import { IconPickerMenu } from "./icon-picker-menu";
import { getLightValues, OFF_WHITE } from "./light-values";
import { type PickerType, pickerTypes, variants } from "./pickers";

const FULL_SATURATION = 100;

/** Sends what the user has chosen to the light, and tells analytics of it. */
function useLightChange(productId: string) {
  const dispatch = useDispatch();
  const { updateBulb } = useUpdateBulb(productId);
  const { bulbBrightness } = useStored(getLightValues, productId);
  // A light refuses a whole change for one value that it doesn't have.
  const hasBothModes = useStored(getTypeForProduct, { id: productId }) === typeNames.COLOR_TUNEABLE_LIGHT;
  const commit = (change: BulbChange) => void updateBulb(change);
  const track = (hue: number, saturation: number, valueInRange: number | null = null) =>
    dispatch(
      colorChanged({
        hsv: { h: hue, s: saturation, v: bulbBrightness },
        isCustomRange: valueInRange !== null,
        productId,
        rad: null,
        shouldUpdateServer: true,
        valueInRange,
      }),
    );

  const changeValue = (chosen: ChosenValue) => {
    if ("brightness" in chosen) {
      dispatch(changeBrightness(chosen));
      commit(chosen);
    } else if ("hue" in chosen) {
      track(chosen.hue, FULL_SATURATION);
      const colour = { ...chosen, saturation: FULL_SATURATION, value: bulbBrightness };
      commit(hasBothModes ? { ...colour, colourMode: "COLOUR" } : colour);
    } else {
      track(0, FULL_SATURATION, chosen.colourTemperature);
      commit(hasBothModes ? { ...chosen, colourMode: "WHITE" } : chosen);
    }
  };
  const turnWhite = () => {
    track(OFF_WHITE.hue, OFF_WHITE.saturation);
    commit(OFF_WHITE);
  };
  return { changeValue, turnWhite };
}

interface BulbProps
  extends Omit<
    ControlProps,
    "activePickerType" | "a11yFocusOnMount" | "bulbBrightness" | "currentColor" | "isSimplifiedView"
  > {
  productId: string;
  /** What stands beside the light's own controls. */
  children: ReactNode;
}

/** A light that can only be dimmed. */
export function BulbWarmWhite({ children, ...props }: BulbProps) {
  const { changeValue } = useLightChange(props.productId);
  const area = (
    <ControlArea
      {...props}
      activePickerType={pickerTypes.BRIGHTNESS}
      valueChanged={changeValue}
      a11yFocusOnMount={false}
    />
  );
  return <ControlLayout main={area}>{children}</ControlLayout>;
}

/** A light whose white or colour can be chosen, too. */
export function BulbTuneable({ type, children, ...props }: BulbProps & { type: string }) {
  const { productId, isBulbOn } = props;
  const { changeValue, turnWhite } = useLightChange(productId);
  const light = useStored(getLightValues, productId);
  const { pickers = [], firstPicker } = variants[type] ?? {};
  const [chosen, setChosen] = useState<PickerType>();
  const [first] = useState(() => firstPicker?.(light) ?? pickerTypes.BRIGHTNESS);
  const active = chosen ?? first;
  const choose = (picker: PickerType) => {
    if (picker === active) return;
    setChosen(picker);
    if (picker === pickerTypes.WHITE) turnWhite();
  };
  const area = (
    <ControlArea
      {...props}
      activePickerType={active}
      valueChanged={changeValue}
      a11yFocusOnMount={chosen !== undefined}
    />
  );
  return (
    <ControlLayout main={area}>
      <IconPickerMenu
        activePickerType={active}
        pickers={pickers}
        disabled={!isBulbOn}
        handleSelectItem={choose}
      />
      {children}
    </ControlLayout>
  );
}

interface BulbControlProps extends Omit<BulbProps, "productId" | "breakpoint" | "isGroup"> {
  /** Of the light or of a group. */
  id: string;
}

/** Everything to change how a light shines, whatever kind of light it is. */
export function BulbControl({ id, ...props }: BulbControlProps) {
  const type = useStored(getTypeForProduct, { id }) ?? "";
  const isGroup = useStored(getIsGroupForProduct, { id });
  const isSideways = useIsSideways();
  const breakpoint = isSideways ? BREAKPOINT_EXTRA_SMALL : currentBreakpoint();
  const bulb = { ...props, productId: id, breakpoint, isGroup };
  return variants[type] ? <BulbTuneable key={type} {...bulb} type={type} /> : <BulbWarmWhite {...bulb} />;
}
