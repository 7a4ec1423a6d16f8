namespace Mirevo.Client.Lobby;

/// <summary>Shows a badge while a bonus is active.</summary>
sealed class BonusBadge
{
    const float FloatTime = 3, TipOffset = 50;

    readonly BuffEffectType _type;
    readonly string _titleKey;
    readonly Node _badge;
    readonly CityObjectMoveY? _floats;
    readonly Node? _effect;
    readonly GrayGraphics? _gray;

    /// <param name="badge">The badge.</param>
    /// <param name="floats">Small pictures that rise while the bonus is active.</param>
    /// <param name="effect">Effect shown while the bonus is active.</param>
    public BonusBadge(BuffEffectType type, string titleKey, Node badge, CityObjectMoveY? floats = null, Node? effect = null)
    {
        (_type, _titleKey, _badge, _floats, _effect) = (type, titleKey, badge, floats, effect);
        _gray = badge.Get<GrayGraphics>();
        badge.Get<Button>()!.OnClick.Add(Explain);
    }

    public void Refresh()
    {
        var isValid = BuffManager.Instance.CheckBuffValid(_type, out _);
        _badge.SetActive(isValid);
        _gray?.SetGray(!isValid);
        if (_floats != null)
            _floats.duration = isValid ? FloatTime : 0;
        _effect?.SetActive(isValid);
    }

    void Explain()
    {
        var text = BuffManager.Instance.CheckBuffValid(_type, out var tip, packTip: true) ? tip : Localization.GetText("Bag_Tips_3103");
        UIPopupTipsExt.ShowItem(_badge, Localization.GetText(_titleKey), text, eTipsPos.Below, isNeedShade: true, TipOffset);
    }
}
