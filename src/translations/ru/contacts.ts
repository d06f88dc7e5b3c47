import type { contacts as english } from '../en-US/contacts';

export const contacts: typeof english = {
  contacts: {
    title: 'Адресная книга',
    empty_list_message: 'У вас пока нет контактов',
    add_first_contact: 'Добавьте первый контакт',
    empty_state_title: 'Адресная книга пуста',
    empty_state_body: 'Сохраняйте адреса Ethereum и Bitcoin, которыми часто пользуетесь',
    empty_state_button: 'Создать',
  },
  contact_detail: {
    contact_detail: 'Контакт',
    delete_contact: 'Удалить контакт',
    save_contact: 'Сохранить контакт',
    input_name_placeholder: 'Имя',
    eth_input_address_placeholder: 'Адрес ETH',
    btc_input_address_placeholder: 'Адрес BTC',
    missing_fields: 'Заполните поля',
    error_address_missing: 'Укажите хотя бы один адрес',
    error_name_missing: 'Укажите имя',
    recipient: 'Получатель',
    scan_qr: 'Сканировать QR-код',
    paste: 'Вставить из буфера обмена',
    clear: 'Очистить адрес',
    ltc_input_address_placeholder: 'Адрес LTC',
  },
};
