import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { onboardingMessages as messages } from "@/parts/heating-onboarding/messages";
import { HeatingOnboardingActionSheet } from "./heating-onboarding-action-sheet";

/** Stands on the page of a heating zone as long as the set-up isn't done. */
export function HeatingOnboardingBanner({ id }: { id: string }) {
  const { isVisible, open, close } = useModalVisible(false);
  const start = () => {
    close();
    void corvelNavigate.push(screenIds.heatingOnboarding, { id });
  };
  return (
    <>
      <Button.Secondary
        message={messages.bannerText}
        icon="WARM_WISE"
        onPress={open}
        isXtraSmall
        hasNoMargin
      />
      <HeatingOnboardingActionSheet isVisible={isVisible} onClose={close} onStart={start} onIgnore={close} />
    </>
  );
}
