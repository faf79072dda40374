import type { browser as english } from '../en/browser';
import type { Translation } from '../Translation';

export const browser: Translation<typeof english> = {
  browser: {
    about_dapps_caption: 'Conecta tu billetera a aplicaciones y servicios con TON Connect.',
    about_dapps_learn_more: 'Más información',
    about_dapps_title: 'Aplicaciones en TON',
    actions: {
      copy_link: 'Copiar enlace',
      disconnect: 'Desconectar',
      mute: 'Silenciar notificaciones',
      refresh: 'Actualizar',
      share: 'Compartir',
    },
    apps_all: 'Todas',
    category_missing: 'Esta categoría ya no existe',
    connected: 'Conectadas',
    connected_empty_text: 'Explora aplicaciones y servicios en el navegador de Verdane.',
    connected_empty_title: 'Tus aplicaciones aparecerán aquí',
    empty_search: 'La búsqueda no ha dado resultados',
    explore: 'Explorar',
    explore_all: 'Todas',
    load_error: 'La página no se ha cargado',
    open_link: 'Abrir enlace',
    remove_alert: {
      approve_button: 'Eliminar',
      title: '¿Eliminar “%{name}”?',
    },
    search_label: 'Busca o escribe una dirección',
    start_typing: 'Empieza a escribir un nombre o\u00a0la\u00a0dirección',
    title: 'Navegador',
    try_again: 'Reintentar',
    web_search_title: 'Búsqueda en %{searchEngine}',
  },
};
