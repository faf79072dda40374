import type { domains as english } from '../en/domains';
import type { Translation } from '../Translation';

export const domains: Translation<typeof english> = {
  confirm_renew_all_domains_title: 'Renovar todos los dominios',
  dns_address_linked: 'Dirección vinculada',
  dns_address_unlinked: 'Dirección desvinculada',
  dns_addresses: {
    one: '%{count} dirección',
    few: '%{count} direcciones',
    many: '%{count} direcciones',
    other: '%{count} direcciones',
  },
  dns_alert_expiring_many: {
    one: 'Tienes %{count} dominio que está a punto de expirar. Renueva todo hasta %{untilDate}.',
    few: 'Tienes %{count} dominios que están por expirar. Renueva todos hasta %{untilDate}.',
    many: 'Tienes %{count} dominios que están por expirar. Renueva todos hasta %{untilDate}.',
    other: 'Tienes %{count} dominios que están por expirar. Renueva todos hasta %{untilDate}.',
  },
  dns_alert_expiring_one: '%{domain} expira en %{count} días. Renuévalo hasta %{untilDate}.',
  dns_current_address: 'Dirección actual',
  dns_expiration_date: 'Fecha de caducidad',
  dns_link_title: 'Vincular dominio',
  dns_on_sale_text: 'El dominio está en venta. Para transferirlo, primero retíralo del mercado.',
  dns_renew_all_until_btn: 'Renovar todos hasta %{untilDate}',
  dns_renew_in_progress_btn: 'Renovando el dominio…',
  dns_renew_toast_success: 'Dominio renovado',
  dns_renew_until_btn: 'Renovar hasta %{untilDate}',
  dns_renew_valid_caption: {
    one: 'Expira en %{count} día',
    few: 'Caduca en %{count} días',
    many: 'Caduca en %{count} días',
    other: 'Caduca en %{count} días',
  },
  dns_replace_button: 'Reemplazar',
  dns_replace_description: 'Añade la dirección de billetera a la que se vinculará el dominio {{domain}}.',
  dns_replace_save: 'Guardar',
  dns_unlink_title: 'Desvincular dominio',
  dns_wallet_address: 'Dirección de billetera',
  domains_renewed: 'Dominios renovados',
  expiring_domains: 'Dominios por caducar',
  renew_in_progress: 'Renovando…',
  renew_progress_of: '%{current} de %{count}',
};
