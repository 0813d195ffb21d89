import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import type { SheetOption } from "@/components/action-sheet/options-sheet-item";
import { callPhone, mailTo } from "@/state/application/actions";
import { getConfig, getSupportNumber } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";

const contactOptionMessages = defineMessages({
  call: { id: "manage-device.call", defaultMessage: "Call" },
  email: { id: "manage-device.email", defaultMessage: "Email" },
});

export const contactOptions = { PHONE: "phone", EMAIL: "email" } as const;
type ContactOption = (typeof contactOptions)[keyof typeof contactOptions];

interface ContactActionSheetProps {
  isOpen: boolean;
  /** The ways to the support, in the order in which they are offered. */
  contactOptions: readonly ContactOption[];
  onCancel: () => void;
}

/** Offers ways to talk to the support. A country without a number to call has only the others. */
export function ContactActionSheet({ isOpen, contactOptions: wanted, onCancel }: ContactActionSheetProps) {
  const dispatch = useDispatch();
  const number = useStored(getSupportNumber);
  const address = useStored((state) => getConfig(state, "help:supportEmail") as string | undefined);
  const options: Record<ContactOption, SheetOption | undefined> = {
    phone: number
      ? { label: contactOptionMessages.call, icon: "CALL", onPress: () => dispatch(callPhone(number)) }
      : undefined,
    email: address
      ? { label: contactOptionMessages.email, icon: "OPEN_LETTER", onPress: () => dispatch(mailTo(address)) }
      : undefined,
  };
  return (
    <ActionSheet
      isActionSheetOpen={isOpen}
      options={wanted.flatMap((name) => options[name] ?? [])}
      onCancel={onCancel}
    />
  );
}
