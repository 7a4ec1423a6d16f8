namespace Mirevo.Client.Lobby;

/// <summary>Shows a badge while a bonus is active.</summary>
/// <param name="badge">The badge. If it has a child "imgBg", the tip is placed next to that.</param>
/// <param name="floats">Small pictures that rise while the bonus is active.</param>
/// <param name="effect">Effect shown while the bonus is active.</param>
sealed class BonusBadge(BuffEffectType type, string titleKey, Node badge, CityObjectMoveY? floats, Node? effect)
{
    const float FloatTime = 3, TipOffset = 50;

    readonly GrayGraphics? _gray = badge.Get<GrayGraphics>();

    public void Refresh()
    {
        var isValid = BuffManager.Instance.CheckBuffValid(type, out _);
        badge.SetActive(isValid);
        _gray?.SetGray(!isValid);
        if (floats != null)
            floats.duration = isValid ? FloatTime : 0;
        effect?.SetActive(isValid);
    }

    public void Explain()
    {
        var text = BuffManager.Instance.CheckBuffValid(type, out var tip, packTip: true) ? tip : Localization.GetText("Bag_Tips_3103");
        UIPopupTipsExt.ShowItem(badge.Get<UILink>()?.Get("imgBg") ?? badge, Localization.GetText(titleKey), text, eTipsPos.Below, isNeedShade: true, TipOffset);
    }
}
