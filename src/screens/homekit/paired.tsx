import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { useBackControl } from "@/components/screen/back-handler";
import { LoadingActivity } from "@/components/status/loading-activity";
import { ContentScrollView } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { InstallScreen } from "@/parts/install/install-screen";
import { getIsLoading } from "@/state/homekit/selectors";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { Container, Content, hero } from "./layout";
import { messages } from "./messages";

const finish = () => void corvelNavigate.popToRoot();

/** The hub has joined the phone's Home app. */
export function HomeKitPaired() {
  const isLoading = useSelector(getIsLoading);
  // There is no way back into the set-up.
  useBackControl(finish);
  return (
    <InstallScreen imageSource={hero} isFullWidth collapse hideSettings hideBackButton>
      {isLoading ? (
        <LoadingActivity message={messages.loading} />
      ) : (
        <ContentScrollView>
          <Container>
            <Content>
              <TextMedium5 role="heading">{messages.pairedTitle}</TextMedium5>
              <TextRegular3>{messages.pairedBody}</TextRegular3>
            </Content>
            <Button message={messages.done} onPress={finish} />
          </Container>
        </ContentScrollView>
      )}
    </InstallScreen>
  );
}
