/** What a new password must hold, and whether it does. */
export function checkPasswordRules(password: string) {
  const rules = {
    lengthCheck: password.length >= 8,
    specialCharCheck: /[^A-Za-z0-9]/.test(password),
    mixedCaseCheck: /[a-z]/.test(password) && /[A-Z]/.test(password),
    numbersCheck: /[0-9]/.test(password),
    spacesCheck: !/\s/.test(password),
  };
  return { ...rules, all: Object.values(rules).every(Boolean) };
}
