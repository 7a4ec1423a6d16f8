namespace Mirevo.Desktop;

/// <summary>The logo of the splash in the very first frame, while the rest of the game still loads.</summary>
static class FirstPicture
{
    const string Logo = "splash/splash_logo.png";

    public static void Show()
    {
        if (Utility.ReadStreamingAssetsBytes(Logo) is not { } file)
        {
            Frame.Run();
            return;
        }
        var logo = Picture.Decode(file);
        var (width, height) = ((int)(logo.Width * Canvas.ScreenScale), (int)(logo.Height * Canvas.ScreenScale));
        if ((width, height) != (logo.Width, logo.Height))
            logo = logo.Resized(width, height);
        var window = new Target(Screen.Width, Screen.Height, depth: false);
        Target.Use(window);
        Target.Clear((Color)logo[0, 0]);
        window.Write(logo, (Screen.Width - logo.Width) / 2, (Screen.Height - logo.Height) / 2);

        Frame.On(FrameStep.Captures, Draw);
        Frame.Run();
        Frame.Off(FrameStep.Captures, Draw);
        window.DestroyNow();

        void Draw() => window.CopyTo(null);
    }
}
