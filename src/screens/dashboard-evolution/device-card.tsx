import { type ComponentType, memo } from "react";
import { typeNames } from "@/nodes/profile";
import { LIGHT_TYPES, nodeTypes } from "@/state/dashboard/node-filters";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { HeatPumpCard, HeatSageCard } from "./cards/boiler-cards";
import { CadCard } from "./cards/cad-card";
import { CameraCard } from "./cards/camera-card";
import { ContactCard } from "./cards/contact-card";
import { EvCard } from "./cards/ev-card";
import { ThermostatCard } from "./cards/heating-card/thermostat-card";
import { HotWaterCard } from "./cards/hot-water-card";
import { LeakCard } from "./cards/leak-card";
import { MixergyCard } from "./cards/mixergy-card";
import { MotionCard } from "./cards/motion-card";
import { ProductGroupCard } from "./cards/product-group-card";
import { QuentaCard } from "./cards/quenta-card";
import { LightCard, PlugCard } from "./cards/switchable-cards";
import { TrvCard } from "./cards/trv-card";

type Card = ComponentType<{ id: string }>;

/** What shares the node type of thermostats. */
const heatingCards: Record<string, Card | undefined> = {
  [typeNames.HEATING]: ThermostatCard,
  [typeNames.TRV_CONTROL]: TrvCard,
  [typeNames.HOT_WATER]: HotWaterCard,
};

const getType = (state: RootState, id: string) => getProductItemById(state, { id })?.type ?? "";

export function HeatingDeviceCard({ id }: { id: string }) {
  const HeatingCard = heatingCards[useStored(getType, id)];
  return HeatingCard && <HeatingCard id={id} />;
}

const cards: Record<string, Card | undefined> = {
  ...Object.fromEntries(LIGHT_TYPES.map((type) => [type, LightCard])),
  [nodeTypes.HEATING]: HeatingDeviceCard,
  [nodeTypes.HEAT_SAGE]: HeatSageCard,
  [nodeTypes.HEAT_PUMP]: HeatPumpCard,
  [nodeTypes.MIXERGY]: MixergyCard,
  [nodeTypes.CORVEL_CAMERA]: CameraCard,
  [nodeTypes.QUENTA]: QuentaCard,
  [nodeTypes.ACTIVE_PLUG]: PlugCard,
  [nodeTypes.PRODUCT_GROUP]: ProductGroupCard,
  [nodeTypes.MOTION_SENSOR]: MotionCard,
  [nodeTypes.CONTACT_SENSOR]: ContactCard,
  [nodeTypes.LEAK_DETECTOR]: LeakCard,
  [nodeTypes.EV_CHARGER]: EvCard,
  [nodeTypes.CAD]: CadCard,
};

/** The card of a device by its node type. */
export const DeviceCard = memo(({ id, type }: { id: string; type: string }) => {
  const OwnCard = cards[type];
  return OwnCard && <OwnCard id={id} />;
});
