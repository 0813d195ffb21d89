import { padNumber } from "@/texts/numbers";

const HOUR = 60;

export const hoursPickerOptions = [0, 1, 2, 3, 4, 5, 6].map((hours) => ({
  value: hours * HOUR,
  label: String(hours),
}));
export const minutesPickerOptions = [0, 15, 30, 45].map((minutes) => ({
  value: minutes,
  label: String(minutes),
}));

export const minutesToTime = (minutes: number) =>
  `${Math.floor(minutes / HOUR)}:${padNumber(minutes % HOUR)}`;

/** Every duration that hours and minutes can make, from 0:15 to 6:45. */
export const timeValues = hoursPickerOptions
  .flatMap((hours) => minutesPickerOptions.map((minutes) => minutesToTime(hours.value + minutes.value)))
  .slice(1);

const minutesOf = (options: typeof hoursPickerOptions, label: string | undefined) =>
  options.find((option) => option.label === label)?.value ?? 0;

/** The minutes that a duration's label stands for. */
export function getTimeForPickerValue(label: string): number {
  const [hours, minutes] = label.split(":");
  return minutesOf(hoursPickerOptions, hours) + minutesOf(minutesPickerOptions, minutes);
}

/** The step after the next one, but never beyond the highest value. */
export const roundToNextSteppedValue = (value: number, step: number, max: number) =>
  Math.min(Math.ceil(value / step) * step + step, max);
