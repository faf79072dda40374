/*
 * Turkish wording for NFT screens: details, hiding and reporting, transfers, linking a domain or
 * username, and warnings about unverified items. The object is plain data that `tr` takes in by a
 * shallow spread. Its top-level keys therefore share one namespace with those of the other Turkish
 * sections. If a section spread later reused a key such as `suspicious`, it would replace the
 * whole branch instead of merging with it.
 */
import type { collectibles as english } from '../en/collectibles';
import type { Translation } from '../Translation';

/**
 * Two slot styles occur here, %{value} and the double-braced {{address}} and {{uri}}; keep each as
 * it stands. `nft_transfer.confirm.fee` has one value text for both labels, fee and refund: 0.05
 * gives "≈ 0.05 TON", with a thin space. `would_fail` says that nothing was sent, so it is true
 * only before sending. `report_transaction.description` tells the user that the comment leaves the
 * device decrypted; keep that notice when rewording. `suspiciousNFTDetails.subtitle` ends in a
 * colon because p1 to p3 are the reasons it announces. `username_issued_by_telegram` ends in a
 * space, so text can follow it directly.
 */
export const collectibles: Translation<typeof english> = {
  nft_about_collection: 'Koleksiyon hakkında',
  nft_actions: {
    hide: {
      collection: 'Koleksiyonu gizle',
      nft: "NFT'yi gizle",
    },
    hide_and_report: 'Gizle ve Şikayet Et',
    view_on_explorer: "Chainlook'da görüntüle",
  },
  nft_chain: 'Zincir',
  nft_change_theme: 'Uygulama temasını değiştir',
  nft_confirm_operation: 'Onayla',
  nft_contract_address: 'Sözleşme adresi',
  nft_details: 'Ayrıntılar',
  nft_diamonds_description: 'TON Diamonds sahipleri uygulamaya taşlarının rengini verebilir.',
  nft_features: 'Özellikler',
  nft_fee: 'Ücret',
  nft_link_domain_button: 'Alan adını bağla',
  nft_link_domain_caption: 'Alan adını bir cüzdana bağlayın, coinleri bu adla alın.',
  nft_link_domain_mismatch_warn: 'Alan adı, bu cüzdana ait olmayan bir adrese bağlı.',
  nft_link_username_button: 'Kullanıcı adını bağla',
  nft_link_username_caption: 'Kullanıcı adını bir cüzdana bağlayın, coinleri bu adla alın.',
  nft_link_username_mismatch_warn: 'Kullanıcı adı, bu cüzdana ait olmayan bir adrese bağlı.',
  nft_more: 'Daha fazla',
  nft_on_sale: 'Satışta',
  nft_on_sale_text: 'NFT satışta. Transfer etmek için önce onu pazar yerinden çekin.',
  nft_open_in_marketplace: 'Pazar yerinde görüntüle',
  nft_operation_slide_to_confirm: 'Onaylamak için kaydırın',
  nft_operation_success: 'Tamamlandı',
  nft_operations_expired: 'İsteğin süresi doldu, lütfen tekrar deneyin',
  nft_owner_address: 'Sahibi',
  nft_properties: 'Nitelikler',
  nft_single_nft: 'Tekil NFT',
  nft_standard: 'Standart',
  nft_token_id: 'Token kimliği',
  nft_transaction_head_placeholder: 'NFT',
  nft_transfer: {
    confirm: {
      fee: {
        label: 'Ücret',
        refund_label: 'İade',
        value: '≈\u2009%{value} TON',
      },
    },
    not_owner: 'Bu NFT başka bir cüzdana ait.',
    title: 'NFT transferi',
    would_fail: 'Bu NFT transfer edilemiyor. Hiçbir şey gönderilmedi.',
  },
  nft_transfer_dns: 'Alan adını transfer et',
  nft_transfer_nft: "NFT'yi transfer et",
  nft_unlink_domain_button: '{{address}} adresine bağlı',
  nft_unnamed_collection: 'Adsız koleksiyon',
  nft_view_in_explorer: 'Gezginde görüntüle',
  programmable_nfts: {
    alert: {
      cancel: 'İptal',
      description: 'Bu harici bağlantıyı yalnızca koleksiyonun yazarına güveniyorsanız ziyaret edin. {{uri}}',
      open: 'Yine de aç',
      title: 'Harici bir bağlantı açmak istediğinize emin misiniz?',
    },
  },
  suspicious: {
    buttons: {
      not_spam: 'Spam değil',
      report: 'Spam bildir',
    },
    label: {
      full: 'Doğrulanmamış NFT',
      short: 'Doğrulanmadı',
    },
    report_transaction: {
      button: 'Yine de spam bildir',
      description: 'Bu işlemin yorumu, spam şikayetinizle birlikte şifresi çözülmüş hâlde gönderilecek.',
      title: 'Dikkat',
    },
    status_update: {
      hidden: {
        collection: 'Koleksiyon gizlendi',
        nft: 'NFT gizlendi',
      },
      spam: {
        collection: 'Koleksiyon spam olarak işaretlendi',
        nft: 'NFT spam olarak işaretlendi',
        transaction: 'İşlem spam olarak işaretlendi',
      },
    },
  },
  suspiciousNFTDetails: {
    buttons: {
      not_spam: 'Spam değil',
      report: 'Spam bildir',
    },
    paragraphs: {
      p1: "Spam için kullanılıyor olabilir. İstenmeyen NFT'ler çoğu zaman bir şeyin reklamını yapar.",
      p2: 'Dolandırıcılık için kullanılıyor olabilir. Bağlantılarını açmayın ve ödül vaatlerine inanmayın.',
      p3: 'Yazarı ve geçmişi hakkında çok az şey biliniyor.',
    },
    subtitle: 'Bu NFT şu nedenlerden biri yüzünden güvenli olmayabilir:',
    title: 'Doğrulanmamış NFT',
  },
  username_issued_by_telegram: 'Telegram tarafından verilmiştir. ',
  username_manage_name_button: 'İsmi yönet',
};
