namespace Mirevo.Client.UI;

/// <summary>Shows the quality of the connection as bars.</summary>
public class UIWifiStatus : Component
{
    public Image?[] StatusImages = [];

    /// <summary>Shown when there is no connection.</summary>
    [Optional] public Node? XIcon;

    /// <summary>Each bar lights up below this delay, in milliseconds.</summary>
    public int[] DelayThresh = [2000, 300, 150];

    bool _isOnline;

    public void Init()
    {
        Light(static _ => true);
        XIcon?.SetActive(false);
    }

    public void SetOniline(bool isOnline)
    {
        if (_isOnline == isOnline)
            return;
        _isOnline = isOnline;
        XIcon?.SetActive(!isOnline);
        if (!isOnline)
            Light(static _ => false);
    }

    public void RefreshState(float delayMs)
    {
        if (_isOnline)
            Light(i => i < DelayThresh.Length && delayMs < DelayThresh[i]);
    }

    void Light(Func<int, bool> isLit)
    {
        for (var i = 0; i < StatusImages.Length; i++)
            StatusImages[i]?.Node.SetActive(isLit(i));
    }
}
