/*
 * Draws the cell of a heating zone from the store's readings of that zone. A thermostat taken off
 * its backplate counts as offline whatever the zone reports, which changes the icon, hides the
 * temperature and gives the cell a text of its own.
 */
import { useSelector } from "react-redux";
import { formatTemperature } from "@/components/temperature/format-temperature";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { typeNames } from "@/nodes/profile";
import { isProductActive } from "@/state/dashboard/product-status";
import {
  getCurrentTemperature,
  getIsHeatingFailing,
  getIsOnline,
} from "@/state/heating-control/zone-readers";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";
import { ProductIcon } from "../product-icon";
import { gridMessages, typeTexts } from "./messages";
import type { ProductCellProps } from "./product-cell";
import { isBackplateRemoved } from "./product-readings";
import { Temperature } from "./round-cell";
import { RoundCell } from "./round-cell-frame";

/** A heating zone with its temperature. The only zone of a home needs no name of its own. */
export function ProductCellHeating({ product, ...place }: ProductCellProps) {
  const isZoneOnline = useStored(getIsOnline, product);
  const active = useStored((state) => isProductActive(product, state));
  const temperature = useStored(getCurrentTemperature, product);
  const isFailing = useStored(getIsHeatingFailing, product);
  // With a single zone the cell shows the general heating text, and the zone's own name isn't used
  // at all.
  const isNamed = useSelector(hasMultipleZones);
  const unit = useTemperatureUnit();

  const isUnplugged = isBackplateRemoved(product);
  // Both conditions have to hold, since the temperature below is drawn only when this is true.
  const online = isZoneOnline && !isUnplugged;
  const name = product.state.name ?? "";
  // The unplugged text is given only if the zone itself is online; when the zone is offline too,
  // no special text is passed. The temperature is formatted with 1 as the last argument for "C"
  // and 0 for any other unit.
  return (
    <RoundCell
      {...place}
      online={online}
      active={active}
      name={isNamed ? name : typeNames.HEATING}
      text={isNamed ? name : typeTexts[typeNames.HEATING]}
      offlineText={isUnplugged && isZoneOnline ? gridMessages.heatingUnplugged : undefined}
      icon={
        <>
          <ProductIcon
            type={isUnplugged ? "THERMOSTAT_QPX3" : "HEATING"}
            isLarge
            isMordell
            online={online}
            showAlert={isFailing}
          />
          {online && <Temperature>{formatTemperature(temperature, unit, unit === "C" ? 1 : 0)}</Temperature>}
        </>
      }
    />
  );
}
