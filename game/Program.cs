using Kitchen;

Content.Register();
return Launch.Run("Pobbi's Kitchen", args, start: () => { });
