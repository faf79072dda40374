/*
 * Turkish wording for requests that the user must approve: signing a transaction, logging in with
 * the wallet, and the reasons why a request can't go ahead. These texts are what a user reads
 * before value leaves the wallet, so a softer or vaguer phrase changes the decision, not just the
 * style. Amounts, addresses and names come in through slots.
 */
import type { requests as english } from '../en/requests';
import type { Translation } from '../Translation';

/**
 * The two risk descriptions differ only in whether NFTs count towards the total. `contradicted`
 * states that the request can't be signed, so it fits only where signing is refused. `partly_sent`
 * names the total first, as Turkish word order wants: total 4 and sent 2 read "4 iletiden 2
 * tanesi". `stakingFee` needs count to include the fee: 1.2 with a fee of 0.2 promises about 1 TON
 * back. Under `insufficientFunds`, `toBePaid` and `withFees` end in \n and `yourBalance` doesn't,
 * so joined in that order they make three lines. 'from' stays English because it names a request
 * parameter.
 */
export const requests: Translation<typeof english> = {
  about_risk_modal: {
    description:
      'En kötü durumda cüzdanınızdan çıkabilecek toplam değer budur. Yalnızca isteği gönderen uygulamaya güveniyorsanız onaylayın.',
    description_with_nft:
      "NFT'ler dahil, en kötü durumda cüzdanınızdan çıkabilecek toplam değer budur. Yalnızca isteği gönderen uygulamaya güveniyorsanız onaylayın.",
  },
  confirmSendModal: {
    network_fee: 'Ağ ücreti',
    refund: 'İade',
    title: 'İşlemi onaylayın',
    to_your_address: 'Kendi adresinize',
    total_risk: 'Toplam: %{totalAmount}',
    transaction_type: {
      burn: 'Yak',
      receive: 'Al',
      send: 'Gönder',
    },
    wallet: 'Cüzdan:',
    will_be_paid_with_battery: 'Bateriya ile ödenecek',
  },
  sign_raw: {
    about_risk: 'Toplam hakkında',
    attached: 'Geri gelmeyebilir',
    changes_domain: 'Alan adınızı yeniler veya değiştirir',
    comment: 'Yorum: %{comment}',
    contradicted:
      'Bu istekteki bir token hakkında iki kaynak birbiriyle çelişiyor, bu yüzden tutarı yanlış olabilir. Bu istek imzalanamaz.',
    deploys: 'Yeni bir sözleşme oluşturur',
    emulation_error: 'Emülasyon hatası: %{reason}',
    expected: 'Beklenen sonuç',
    hide_addresses: 'Tam adresleri gizle',
    invalid_request: 'İşlem hatası, lütfen parametrelerin doğru olduğundan emin olun',
    may_move: 'Varlığınızı başkasına aktarabilir: %{asset}',
    partly_sent:
      'Gönderim, %{total} iletiden %{sent} tanesi gönderildikten sonra durdu. Geçmişinizi kontrol edin.',
    show_addresses: 'Tam adresleri göster',
    unknown_fee: 'Bilinmiyor',
    unknown_recipient: 'Bilinmeyen alıcı',
    unknown_token_units: 'token birimi',
  },
  ton_login_caption: '%{name} cüzdan adresinize erişim istiyor',
  ton_login_connect_button: 'Cüzdanı bağlayın',
  ton_login_notice: 'Cüzdanı bağlamadan önce hizmetin adresini mutlaka kontrol edin.',
  ton_login_success: 'Bağlandı',
  ton_login_title: "%domain'e bağlanılsın mı?",
  tonconnect_error: {
    bad_request: 'Hatalı istek',
    wrong_from: "Yanlış 'from' parametresi",
    wrong_network: 'Yanlış ağ',
  },
  txActions: {
    amount: 'Tutar',
    signRaw: {
      addressMismatch: {
        switchWallet: {
          close: 'İptal',
          description: 'Devam etmek için bu cüzdana geçin.',
          switch: 'Cüzdan değiştir',
          title: 'İşlem %{value} cüzdanınız için',
        },
        wrongWallet: {
          close: 'Tamam',
          description: '%{address} adresli cüzdana giriş yapıp tekrar deneyin.',
          title: 'Bu işlem başka bir cüzdan için',
        },
      },
      insufficientFunds: {
        rechargeBattery: 'Pili şarj et',
        rechargeWallet: 'Cüzdanı doldurun',
        stakingDeposit: 'Katılım için minimum bakiye:\n%{amount}\u00a0%{currency}\n',
        stakingFee:
          'İşlem için %{count} TON gerekli. Tahmini %{fee} TON ücret kesilecek, kalanı iade edilecek.',
        title: 'Yetersiz bakiye',
        title_multiwallet: 'Cüzdanda yetersiz bakiye:',
        toBePaid: 'Ödenecek: %{amount} %{currency}\n',
        withFees: '+ blokzincir ücretleri.\n',
        yourBalance: 'Bakiyeniz: %{balance} %{currency}.',
      },
      recipient: 'Alıcı',
    },
  },
};
