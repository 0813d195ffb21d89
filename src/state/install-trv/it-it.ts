/**
 * Italian alert texts by message id; the first picks its singular or plural form by `deviceCount`.
 */
export default {
  "install-trv.end-mounting.alert-info":
    "{deviceCount, plural, one {La valvola termostatica può impiegare fino a cinque minuti per uscire dalla modalità di installazione.} other {Le valvole termostatiche possono impiegare fino a cinque minuti per uscire dalla modalità di installazione.}}",
  "install-trv.find-trv-control.alert-error": "Qualcosa è andato storto, riprova.",
};
