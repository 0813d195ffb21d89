import type { Content } from "@/components/cell/cell-parts";
import { formatValueWithSeparator } from "@/components/temperature/format-temperature";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import { type Distance, distanceToMetres, type MetricUnit } from "@/state/geolocation/distances";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages } from "./metric-messages";

const distances = (unit: MetricUnit, ...values: number[]) => values.map((value) => ({ value, unit }));
const british = [...distances("FEET", 500, 700, 1000, 2000), ...distances("MILES", 1, 2, 3, 5, 10, 20)];
const metric = [...distances("METRES", 200, 300, 500), ...distances("KILOMETRES", 1, 2, 3, 5, 10, 20, 30)];

const nameOf = ({ value, unit }: Distance) => `${value} ${unit}`;

export const formatDistance = ({ value, unit }: Distance) =>
  `${formatValueWithSeparator(value)} ${formatMessage(messages[unit], { quantity: value })}`;

/** In the units of the country, the shortest first. What is chosen now is always among them. */
function getChoices(country: string, { value, unit }: Distance): Distance[] {
  const usual: readonly Distance[] = country === "GB" ? british : metric;
  const current = { value, unit };
  if (usual.some((distance) => nameOf(distance) === nameOf(current))) return [...usual];
  return [...usual, current].sort((one, other) => distanceToMetres(one) - distanceToMetres(other));
}

interface ProductControlDistancePickerProps {
  value: Distance;
  title: Content;
  id: string;
  onChange: (distance: Distance) => void;
}

export function ProductControlDistancePicker(props: ProductControlDistancePickerProps) {
  const { value, title, id, onChange } = props;
  const choices = getChoices(useStored(getUserCountry), value);
  const choose = (name: string) => {
    const distance = choices.find((choice) => nameOf(choice) === name);
    if (distance) onChange(distance);
  };
  return (
    <ProductControlSelectPicker
      title={title}
      qaName={id}
      hasKeyline
      value={nameOf(value)}
      options={choices.map((choice) => ({ value: nameOf(choice), label: formatDistance(choice) }))}
      onChange={choose}
    />
  );
}
