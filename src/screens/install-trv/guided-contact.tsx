/*
 * Ties a button to the support sheet: the page renders sheet and calls open, which reports the tap
 * to the guided journey and then shows the sheet. Cancelling only closes it, with nothing sent
 * from here.
 */
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { guidedValves } from "@/state/install-trv/guided-journey";
import { useSend } from "@/state/journeys/use-journey";
import { trackingEvents } from "@/state/valves/tracking";

const { EMAIL, PHONE, LIVE_CHAT } = ContactActionSheet.options;

/** The ways to the support, on a sheet that belongs on the page. */
export function useContact() {
  const send = useSend(guidedValves);
  // Starts closed, so the sheet shows only after open.
  const { isVisible, open, close } = useModalVisible(false);
  return {
    open: () => {
      send("MORE_INFO", { trackingEvent: trackingEvents.TAP_CONTACT_US });
      open();
    },
    sheet: (
      <ContactActionSheet
        isOpen={isVisible}
        type={typeNames.TRV}
        contactOptions={[EMAIL, PHONE, LIVE_CHAT]}
        onCancel={close}
      />
    ),
  };
}
