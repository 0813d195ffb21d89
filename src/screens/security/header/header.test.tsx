import { render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
import { openTestHome } from "@/state/nodes/test-store";
import { Header } from "./header";

test("doesn't call an alarm out of reach that the home doesn't have", async () => {
  const store = await openTestHome([]);
  const act = vi.fn();
  render(
    <Provider store={store}>
      <Header
        modeSelectorExpanded={false}
        onUnfoldModeSelector={act}
        onFoldModeSelector={act}
        onSelectMode={act}
        onFinishActivation={act}
        onCancelActivation={act}
        topMargin={0}
      />
    </Provider>,
  );
  expect(screen.getByText("This home has no alarm yet.")).toBeTruthy();
  expect(screen.queryByText(/can't be reached/)).toBeNull();
});
