namespace Mirevo.Client.Framework;

/// <summary>How good a mobile link to the battle is, in one picture.</summary>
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

    /// <summary>Back online, the picture waits for the next delay.</summary>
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
