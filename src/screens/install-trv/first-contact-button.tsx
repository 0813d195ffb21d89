/*
 * Reports a tap to the firstValves journey and opens a sheet with e-mail, phone and live chat.
 * Whether the sheet is open is state of this component, so each button on a page has a sheet of
 * its own.
 */
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { firstValves } from "@/state/install-trv/first-journey";
import { useSend } from "@/state/journeys/use-journey";
import { trackingEvents } from "@/state/valves/tracking";
import type { MessageDescriptor } from "@/texts/messages";

const { EMAIL, PHONE, LIVE_CHAT } = ContactActionSheet.options;

/** Offers the ways to the support. */
export function ContactButton({
  message,
  a11yHint,
}: {
  message: MessageDescriptor;
  a11yHint?: MessageDescriptor;
}) {
  const send = useSend(firstValves);
  const { isVisible, open, close } = useModalVisible(false);
  return (
    <>
      <Button.Secondary
        message={message}
        a11yHint={a11yHint}
        onPress={() => {
          // Sent without a url, unlike the other MORE_INFO events of these pages; the sheet is
          // opened here.
          send("MORE_INFO", { trackingEvent: trackingEvents.TAP_CONTACT_US });
          open();
        }}
        hasNoMargin
      />
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.TRV}
        contactOptions={[EMAIL, PHONE, LIVE_CHAT]}
        onCancel={close}
      />
    </>
  );
}
