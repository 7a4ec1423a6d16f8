namespace Mirevo.Client.Battle;

/// <summary>A row with the pieces of a line-up and the synergies that they wake.</summary>
public abstract class LineUpView : Component, IScrollViewFillItem
{
    /// <summary>More pieces than this are smaller, and even more stand in two rows.</summary>
    const int Fitting = 8, MostInRow = 11;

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
        ContentSimple.Node.LocalScale = new Vector3(Fitting / (float)Math.Clamp(pieces.Count, Fitting, MostInRow));
        _pieces.Show(pieces, ContentSimple, _ => OnBtnClick(), pieces.Count > MostInRow ? (pieces.Count + 1) / 2 : MostInRow);
        _synergies.ShowFor([.. synergies.Take(MostSynergies)], UIBattleHelper.GetPicGroupBuff, ContentBuff,
            static (badge, synergy) => badge.InitUI(synergy, null));
    }
}
