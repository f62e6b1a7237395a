Kroxy.Content.GameContent.Register();
