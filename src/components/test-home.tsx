import { configureStore, type Store } from "@reduxjs/toolkit";
import { render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { type NodeResult, receiveNodesSuccess } from "@/state/hub/actions";
import { rootReducer } from "@/state/root-reducer";

const homes = { homes: [{ id: "home", name: "Elm Road", primary: true }] };

/** Draws a screen as it shows in a home with these products; without any they haven't been read yet. */
export function renderInHome(screen: ReactNode, products?: NodeResult["products"]) {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  store.dispatch(receiveNodesSuccess({ homes, homeId: "home", products }));
  render(<Provider store={store}>{screen}</Provider>);
  return store;
}

/** Draws a page as it shows on the screen that the user looks at. */
export const renderOnScreen = (store: Store, page: ReactNode) =>
  render(
    <Provider store={store}>
      <ScreenContext value={{ id: corvelNavigate.currentScreenId, key: 1, isVisible: true }}>
        {page}
      </ScreenContext>
    </Provider>,
  );
