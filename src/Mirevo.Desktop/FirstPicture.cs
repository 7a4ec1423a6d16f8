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
        logo = logo.Resized((int)(logo.Width * Canvas.ScreenScale), (int)(logo.Height * Canvas.ScreenScale));
        var window = new Target(Screen.Width, Screen.Height, depth: false);
        var around = new Picture(Screen.Width, Screen.Height);
        Array.Fill(around.Pixels, logo[0, 0]);
        window.Write(around);
        window.Write(logo, (Screen.Width - logo.Width) / 2, (Screen.Height - logo.Height) / 2);

        Frame.On(FrameStep.Captures, Draw);
        Frame.Run();
        Frame.Off(FrameStep.Captures, Draw);
        window.DestroyNow();

        void Draw() => window.CopyTo(null);
    }
}
