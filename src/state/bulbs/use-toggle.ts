import { useUpdateBulb } from "./use-update-bulb";

/** Switches a light, a plug or a group of lights. The device shows as wanted until the home refuses. */
export function useToggle(id: string) {
  const { updateBulb, isLoading } = useUpdateBulb(id);
  const toggle = (isOn: boolean) => void updateBulb({ status: isOn ? "ON" : "OFF" });
  return { toggle, isLoading };
}
