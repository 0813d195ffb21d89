import { lazy, type ReactNode, Suspense } from "react";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { loadCode } from "@/phone/installed-app";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { useStored } from "@/state/use-stored";

const HolidayPage = lazy(async () => {
  const load = screens.get(screenIds.holidayMode);
  if (!load) throw new Error("There is no holiday page");
  return { default: await loadCode(load) };
});

interface HolidayModeProps {
  /** Of the product. */
  id: string;
  children: ReactNode;
}

/** Around what controls heating or hot water: while that has a holiday, the holiday page stands in its place. */
export function HolidayMode({ id, children }: HolidayModeProps) {
  const isActive = useStored(getIsActive, id);
  if (!isActive) return children;
  return (
    <Suspense fallback={<AwaitedCode />}>
      <HolidayPage />
    </Suspense>
  );
}
