export interface TextTemplate {
  id: number;
  text: string;
}

const templates = (texts: Record<number, string>): TextTemplate[] =>
  Object.entries(texts).map(([id, text]) => ({ id: Number(id), text }));

// 225 names what helps someone improve, 227 and 228 fill the About screen, 253 to 255 the
// single sign-on panel: its button, that of the password, and what stands above them.
export const anadoluTexts = templates({
  225: 'Gelişim Planı',
  227: 'Cam Akademi’ye hoş geldiniz',
  228: 'Eğitimlerinize dilediğiniz yerden devam edin, arkadaşlarınızla bilgi paylaşın ve gelişiminizi adım adım izleyin.',
  253: 'Anadolu Cam hesabınızla giriş yapın',
  254: 'Kullanıcı adı ve parolayla giriş yapın',
  255: 'Bilgisayarınızda kullandığınız hesap burada da geçerlidir.',
});

export const northwindTexts = templates({
  225: 'Room to grow',
  227: 'Welcome aboard',
  228: 'Everything you need to work safely on the quay, in the yard and on the road, whenever you have a few minutes.',
  253: 'Sign in with your Northwind account',
  254: 'Use a user name and password',
  255: 'Your account is the one that you use at your terminal.',
});

export const borviqueTexts = templates({
  225: 'What suits me next',
  227: 'Welcome to Borvique',
  228: 'Learn about new collections, service and safety, whenever the shop floor is quiet.',
  253: 'Sign in with your Borvique account',
  254: 'Use a user name and password',
  255: 'Shops and offices sign in the same way as at the till.',
});
