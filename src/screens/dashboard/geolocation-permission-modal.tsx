import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Modal } from "@/components/modal/dialog";
import { permissionStatuses } from "@/phone/permissions";
import { isIos } from "@/phone/profile";
import { requestLocationPermission, toggleGeolocation } from "@/state/geolocation/actions";
import { getGeoLocationPermissionStatus, getGeoSettings } from "@/state/geolocation/selectors";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  title: { id: "geolocation.permission.modal.title", defaultMessage: "Geolocation" },
  body: {
    id: "geolocation.permission.modal.body",
    defaultMessage:
      "In order to continue using Geolocation, you will need to grant permission for the Corvel App to access your location all the time.",
  },
  ok: { id: "geolocation.permission.modal.ok", defaultMessage: "Ok" },
  noThanks: { id: "geolocation.permission.modal.no-thanks", defaultMessage: "No thanks" },
});

/** Asks a user who wants reminders by place for the permission that they take. iOS asks by itself. */
export function GeolocationPermissionModal() {
  const dispatch = useDispatch();
  const isActive = useSelector(getGeoSettings)?.isActive ?? false;
  const status = useSelector(getGeoLocationPermissionStatus);
  const [isOpen, setIsOpen] = useState(true);

  const isAsking = !isIos() && isActive;
  const isRefusedForGood = isAsking && status === permissionStatuses.BLOCKED;
  useEffect(() => {
    if (!isRefusedForGood) return;
    setIsOpen(false);
    dispatch(toggleGeolocation({ isActive: false }));
  }, [dispatch, isRefusedForGood]);

  // Until the phone has told what it allows there is nothing to ask for.
  if (!isAsking || status === permissionStatuses.GRANTED || status === permissionStatuses.UNAVAILABLE) {
    return null;
  }
  const close = () => setIsOpen(false);
  const answer = (action: ReturnType<typeof toggleGeolocation | typeof requestLocationPermission>) => () => {
    close();
    dispatch(action);
  };
  return (
    <Modal isModalOpen={isOpen && !isRefusedForGood} onDismiss={close}>
      <Modal.CloseButton onPress={close} />
      <Modal.Content>
        <Modal.Title>{messages.title}</Modal.Title>
        <Modal.Description>{messages.body}</Modal.Description>
      </Modal.Content>
      <Modal.Button message={messages.ok} onPress={answer(requestLocationPermission())} />
      <Modal.ButtonSecondary
        message={messages.noThanks}
        onPress={answer(toggleGeolocation({ isActive: false }))}
      />
    </Modal>
  );
}
