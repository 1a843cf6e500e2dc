export interface TextTemplate {
  id: number;
  text: string;
}

const templates = (texts: Record<number, string>): TextTemplate[] =>
  Object.entries(texts).map(([id, text]) => ({ id: Number(id), text }));

// 225 names what helps someone improve, 227 and 228 fill the About screen, 253 to 255 the
// single sign-on panel.
export const anadoluTexts = templates({
  225: 'Gelişim Planı',
  227: 'Cam Akademi’ye hoş geldiniz',
  228: 'Eğitimlerinize dilediğiniz yerden devam edin, arkadaşlarınızla bilgi paylaşın ve gelişiminizi adım adım izleyin.',
  253: 'Anadolu Cam hesabınızla giriş yapın',
  254: 'Bilgisayarınızda kullandığınız hesap burada da geçerlidir.',
  255: 'Şirket hesabımla giriş yap',
});

export const northwindTexts = templates({
  225: 'Room to grow',
  227: 'Welcome aboard',
  228: 'Everything you need to work safely on the quay, in the yard and on the road, whenever you have a few minutes.',
  253: 'Sign in with your Northwind account',
  254: 'It is the one that you use at your terminal.',
  255: 'Continue with Northwind',
});
