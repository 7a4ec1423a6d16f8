namespace Mirevo.Client.UI;

/// <summary>Shows the quality of a mobile connection to the battle as an icon.</summary>
public class UIFreeFlowWifiState : Component
{
    const int Good = 0, Medium = 1, Bad = 2, Offline = 3;

    public Sprite?[] Sprites = [];
    public Image Icon;

    bool _isOnline;

    public void Init()
    {
        Icon.Sprite = Sprites[Good];
        SetOniline(true);
    }

    /// <summary>When online again, the icon only changes with the next measured delay.</summary>
    public void SetOniline(bool isOnline)
    {
        if (_isOnline == isOnline)
            return;
        _isOnline = isOnline;
        if (!isOnline)
            Icon.Sprite = Sprites[Offline];
    }

    public void RefreshState(float delayMs)
    {
        if (_isOnline)
            Icon.Sprite = Sprites[delayMs < 100 ? Good : delayMs < 200 ? Medium : Bad];
    }
}
