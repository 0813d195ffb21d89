/*
 * Turns what is typed into a row of boxes into a price string. The state holds bare digits without
 * a separator: read brings raw text into that form, and toPrice puts the point back for the
 * callbacks. The sign on the screen comes from getDecimalSign, while prices passed in and out use
 * a full stop.
 */
import { useState } from "react";
import { PinInput } from "@/components/pin-input/pin-input";
import type { MessageDescriptor } from "@/texts/messages";
import { getDecimalSign, readNumber } from "@/texts/numbers";
import { TextMedium3 } from "@/theme/text";
import { priceMessages as messages } from "./messages";

interface PriceInputProps {
  title: MessageDescriptor;
  /** The box that is followed by the separator. */
  dotIndex: number;
  inputFields: number;
  autoFocus?: boolean;
  /** The box in which typing begins. Those before it hold zeros. */
  initialFocusIndex?: number;
  initialValue?: string;
  onInputChange: (price: string) => void;
  onInputComplete?: (price: string) => void;
}

const DOT = ".";

/** A row of boxes for the digits of a price. */
export function PriceInput(props: PriceInputProps) {
  const { title, dotIndex, inputFields, autoFocus, initialFocusIndex = 0, initialValue } = props;
  const { onInputChange, onInputComplete } = props;
  const whole = dotIndex + 1;
  // With a dotIndex of 1, "7.5" becomes "07" + "5" = "075", so that each digit lands in its own
  // box.
  const [digits, setDigits] = useState(() => {
    if (!initialValue) return "0".repeat(initialFocusIndex);
    const [pounds = "", pence = ""] = initialValue.split(DOT);
    return pounds.padStart(whole, "0") + pence;
  });
  /** Whoever types a decimal sign has told all digits before it. */
  const read = (text: string) => {
    const entry = text.replace(/[^\d.,]/g, "");
    // Either sign splits the text: "7,5" gives "7" and "5", hence "075". A plain "7" isn't padded,
    // since another whole digit may follow.
    const [pounds = "", ...rest] = entry.split(/[.,]/);
    // Text with a sign that can't be read as a number leaves the boxes as they were.
    if (rest.length > 0 && readNumber(entry) === undefined) return digits;
    return rest.length === 0 ? pounds : pounds.padStart(whole, "0") + rest.join("");
  };
  // The point appears once a digit follows it: "24" stays "24", and "245" becomes "24.5".
  const toPrice = (entry: string) =>
    entry.length > whole ? `${entry.slice(0, whole)}${DOT}${entry.slice(whole)}` : entry;
  const change = (entry: string) => {
    setDigits(entry);
    onInputChange(toPrice(entry));
  };
  return (
    <>
      <TextMedium3>{title}</TextMedium3>
      <PinInput
        inputFields={inputFields}
        separator={{ after: whole, text: getDecimalSign(), a11yMessage: messages.decimalSeparator }}
        inputMode="decimal"
        read={read}
        value={digits}
        onChange={change}
        onInputComplete={(entry) => onInputComplete?.(toPrice(entry))}
        autoFocus={autoFocus}
        a11yMessage={title}
        qaName="price"
      />
    </>
  );
}
