namespace Mirevo.Client.App;

/// <summary>The splash screen: logos fade in and out one by one, each on a background of its own colour.</summary>
[ResourceConfig("UI/Templates/Login/UIInit")]
[Until(Stay.Login)]
public class UIInit : UIMenu<UIInit>
{
    /// <summary>Part of a logo's time in which it fades in.</summary>
    const float FadeTime = 1 / 3f;

    public Image Background;
    public RawImage Splash;

    /// <summary>Advice for healthy play.</summary>
    public Node HealthTips;

    /// <summary>Elapsed fraction of the logo's time, 0 to 1.</summary>
    float _ratio = 1;

    /// <summary>Seconds.</summary>
    float _showTime = 1;
    bool _isFilm;
    bool _stands;

    public void SetHealTipsVisible(bool visible)
    {
        Splash.Node.SetActive(!visible);
        HealthTips.SetActive(visible);
    }

    /// <summary>A logo that is there at once, until <see cref="ShowSplash"/> goes on with it.</summary>
    public void StandSplash(Texture texture)
    {
        ShowSplash(texture, 1);
        (_stands, _ratio) = (true, FadeTime);
        Splash.Color = Color.White;
    }

    /// <param name="texture">Null for a black screen.</param>
    public void ShowSplash(Texture? texture, float showTime)
    {
        (_ratio, _showTime, _isFilm, _stands) = (_stands ? FadeTime : 0, showTime, false, false);
        Splash.Texture = texture;
        Splash.Color = _ratio > 0 ? Color.White : Color.Clear;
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
        (_ratio, _isFilm, _stands) = (1, false, false);
        Splash.Color = Color.Clear;
    }

    /// <summary>The logo fades in during the first third of its time and out during the last.</summary>
    protected override void HookLateUpdate()
    {
        if (_isFilm || _stands || _ratio >= 1 && Splash.Color.A == 0)
            return;
        _ratio = Math.Min(1, _ratio + Time.Delta / _showTime);
        Splash.Color = new Color(1, 1, 1, Math.Min(1, 1.5f - Math.Abs(3 * _ratio - 1.5f)));
    }

    /// <summary>Many logos have their own background; its corner colour fills the rest of the screen.</summary>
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
