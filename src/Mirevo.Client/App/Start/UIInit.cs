namespace Mirevo.Client.App;

/// <summary>The screen of the splash: one logo after the other, each fading in and out on a ground of its own colour.</summary>
[ResourceConfig("UI/Templates/Login/UIInit")]
public class UIInit : UIMenu<UIInit>
{
    public Image Background;
    public RawImage Splash;

    /// <summary>Advice for healthy play.</summary>
    public Node HealthTips;

    /// <summary>How far the logo's time has passed, 0 to 1.</summary>
    float _ratio = 1;

    /// <summary>Seconds.</summary>
    float _showTime = 1;
    bool _isFilm;

    public void SetHealTipsVisible(bool visible)
    {
        Splash.Node.SetActive(!visible);
        HealthTips.SetActive(visible);
    }

    /// <param name="texture">Null for darkness.</param>
    public void ShowSplash(Texture? texture, float showTime)
    {
        (_ratio, _showTime, _isFilm) = (0, showTime, false);
        Splash.Texture = texture;
        Splash.Color = Color.Clear;
        if (texture == null)
        {
            Background.Color = Color.Black;
            return;
        }
        Splash.SetNativeSize();
        Background.Color = CornerColor(texture);
        Splash.Node.LocalScale = new Vector3(Math.Min(1, ((RectNode)Background.Node).Rect.Height / texture.Height));
    }

    /// <summary>A film fills the screen until <see cref="HideSplash"/>.</summary>
    public void ShowFilm(Texture? picture)
    {
        var screen = ((RectNode)Background.Node).Rect;
        (Splash.Texture, Splash.Color, _isFilm) = (picture, Color.White, true);
        Splash.SetNativeSize();
        if (picture != null)
            Splash.Node.LocalScale = new Vector3(Math.Max(screen.Width / picture.Width, screen.Height / picture.Height));
        Background.Color = Color.Black;
    }

    public void HideSplash()
    {
        (_ratio, _isFilm) = (1, false);
        Splash.Color = Color.Clear;
    }

    /// <summary>In the first third of its time the logo comes, in the last one it goes.</summary>
    protected override void HookLateUpdate()
    {
        if (_isFilm || _ratio >= 1 && Splash.Color.A == 0)
            return;
        _ratio = Math.Min(1, _ratio + Time.Delta / _showTime);
        Splash.Color = new Color(1, 1, 1, Math.Min(1, 1.5f - Math.Abs(3 * _ratio - 1.5f)));
    }

    /// <summary>Logos often bring a ground of their own: the screen continues it.</summary>
    static Color CornerColor(Texture texture)
    {
        var (right, bottom) = (texture.Width - 1, texture.Height - 1);
        var sum = default(Color);
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (right, 0), (0, bottom), (right, bottom)])
            sum += (Color)texture.Read(0, x, y, 1, 1)[0, 0];
        var (mean, alpha) = (sum * .25f, sum.A / 4);
        return new Color(mean.R * alpha, mean.G * alpha, mean.B * alpha);
    }
}
