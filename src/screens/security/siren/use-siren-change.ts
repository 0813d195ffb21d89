import { useState } from "react";
import { useDispatch } from "react-redux";
import type { encodeSiren } from "@/nodes/alarm/siren";
import { modifyAndSendDeviceState } from "@/state/devices/actions";

type SirenChange = Parameters<typeof encodeSiren>[0]["state"];

/** Changes a siren, one thing at a time. */
export function useSirenChange(id: string) {
  const dispatch = useDispatch();
  const [isSaving, setIsSaving] = useState(false);
  const change = (deviceStateChanges: SirenChange) => {
    setIsSaving(true);
    const finished = () => setIsSaving(false);
    dispatch(modifyAndSendDeviceState({ deviceId: id, deviceStateChanges, finished }));
  };
  return { change, isSaving };
}
