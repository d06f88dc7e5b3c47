/** Asks for the password in a dialog over the page. Fails when the user closes it. */
export function promptPassword(): Promise<{ readonly password: string }> {
  const dialog = document.createElement('dialog');
  const form = document.createElement('form');
  const label = document.createElement('label');
  const entry = document.createElement('input');
  const confirm = document.createElement('button');
  entry.type = 'password';
  entry.placeholder = 'Enter password';
  confirm.textContent = 'OK';
  // Submitting closes the dialog and leaves the button's value behind.
  form.method = 'dialog';
  confirm.value = 'confirmed';
  label.append('Enter password to continue', entry);
  form.append(label, confirm);
  dialog.append(form);
  document.body.append(dialog);
  dialog.showModal();
  return new Promise((resolve, reject) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      if (dialog.returnValue === 'confirmed') resolve({ password: entry.value });
      else reject(new Error('No password was entered.'));
    });
  });
}
