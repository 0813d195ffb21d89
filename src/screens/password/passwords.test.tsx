import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ComponentType } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { changePassword, passwordResetRequest } from "@/state/authentication/actions";
import { phoneReducer } from "@/state/phone-reducer";
import { ChangePassword } from "./change-password";
import { ResetPassword } from "./reset-password";

const email = "owner@example.com";
const newPasswords = { "New password": " my pass 1 ", "Re-enter new password": "my pass 1" };

it.each<[string, ComponentType, Record<string, string>, UnknownAction]>([
  [
    "Submit",
    ResetPassword,
    { Email: email, "Verification code": "123456 ", ...newPasswords },
    passwordResetRequest({ newPassword: "my pass 1", code: "123456", email }),
  ],
  [
    "OK",
    ChangePassword,
    { "Old password": "my pass 0", ...newPasswords },
    changePassword({ newPassword: "my pass 1", existingPassword: "my pass 0", userId: "" }),
  ],
])(
  "keeps the blanks in a new password and drops those around it: %s",
  async (button, Form, texts, request) => {
    const store = configureStore({ reducer: phoneReducer });
    const dispatch = vi.spyOn(store, "dispatch");
    render(
      <Provider store={store}>
        <Form />
      </Provider>,
    );
    for (const [label, text] of Object.entries(texts)) {
      await userEvent.type(screen.getByLabelText(label), text);
    }
    await userEvent.click(screen.getByRole("button", { name: button }));
    expect(dispatch).toHaveBeenCalledWith(request);
  },
);
