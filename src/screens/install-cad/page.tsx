import type { ComponentProps } from "react";
import { StepPage } from "@/parts/install/step-page";
import { installCadMachine } from "@/state/install-cad/journey";
import { useSend } from "@/state/journeys/use-journey";

export const useJourney = () => useSend(installCadMachine);

interface PageProps extends Omit<ComponentProps<typeof StepPage>, "backAction"> {
  hasWayBack?: boolean;
}

/** A page of the set-up. The journey knows where its way back leads. */
export function Page({ hasWayBack = false, ...page }: PageProps) {
  const send = useJourney();
  return <StepPage {...page} backAction={hasWayBack ? () => send("BACK") : undefined} />;
}
