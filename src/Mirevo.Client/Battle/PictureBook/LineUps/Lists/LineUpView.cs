namespace Mirevo.Client.Battle;

/// <summary>A row with the pieces of a line-up and the synergies that they wake.</summary>
public abstract class LineUpView : Component, IScrollViewFillItem
{
    /// <summary>More pieces than this stand in two rows.</summary>
    const int Fitting = 8;
    const float Smaller = .72f;

    /// <summary>Its page shows all.</summary>
    const int MostSynergies = 6;

    public Text textTitle;

    /// <summary>Parents of the pieces and of the synergies.</summary>
    public GridLayout ContentSimple;
    public RectNode ContentBuff;

    readonly List<UIHeroSimpleIconElementPic> _pieces = [];
    readonly List<UIPicGroupBuff> _synergies = [];

    public abstract void SetFillParam(object? p, int idx);

    public abstract void OnBtnClick();

    protected void Show(string title, List<ChessCardRes> pieces, List<IdentityData> synergies)
    {
        textTitle.Content = title;
        ContentSimple.Node.LocalScale = new Vector3(pieces.Count > Fitting ? Smaller : 1);
        _pieces.Show(pieces, ContentSimple, _ => OnBtnClick(), Fitting);
        _synergies.ShowFor([.. synergies.Take(MostSynergies)], UIBattleHelper.GetPicGroupBuff, ContentBuff,
            static (badge, synergy) => badge.InitUI(synergy, null));
    }
}
