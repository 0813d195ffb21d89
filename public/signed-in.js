// A maker of devices leads back to this page after a sign-in. The app waits for what stands in the address.
const answer = location.search;
// The code must not stay in the browser's history.
history.replaceState(null, "", location.pathname);

if (navigator.language.startsWith("it")) {
  document.documentElement.lang = "it";
  document.querySelector("p").textContent = "Puoi chiudere questa pagina e tornare all'app Corvel.";
}
// Fails in browsers that may keep nothing for the app.
new BroadcastChannel("corvel-sign-in").postMessage(answer);
// The message needs a moment to leave.
setTimeout(() => window.close(), 200);
