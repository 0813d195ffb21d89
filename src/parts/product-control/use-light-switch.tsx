import { lazy, Suspense, useState } from "react";
import { loadCode } from "@/phone/installed-app";
import { useToggle } from "@/state/bulbs/use-toggle";
import { getIsLightWithoutPower } from "@/state/security/siren-selectors";
import { useStored } from "@/state/use-stored";

const NoPowerConnectionModal = lazy(async () => ({
  default: (await loadCode(() => import("./no-power-connection-modal"))).NoPowerConnectionModal,
}));

/** Switches a light or a plug. One that can't shine stays off, and `notice` says why. */
export function useLightSwitch(id: string) {
  const { toggle, isLoading } = useToggle(id);
  const hasNoPower = useStored(getIsLightWithoutPower, { id });
  const [isTold, setIsTold] = useState(false);
  return {
    toggle: (isOn: boolean) => (isOn && hasNoPower ? setIsTold(true) : toggle(isOn)),
    isLoading,
    notice: isTold && (
      <Suspense>
        <NoPowerConnectionModal isModalOpen onClose={() => setIsTold(false)} />
      </Suspense>
    ),
  };
}
