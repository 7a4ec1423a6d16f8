namespace Mirevo.Client.Battle;

/// <summary>A basic kind of line-up in the list, and how hard it is to play.</summary>
public class UIPicCombinationItem : LineUpView
{
    /// <summary>From left to right; each can be filled in part.</summary>
    public Image[] Stars = [];

    GenreData? _genre;

    public override void SetFillParam(object? p, int idx)
    {
        _genre = p as GenreData;
        if (_genre is null)
            return;
        var pieces = RecommendBaseItem.Find(_genre.ChessList.Split('|'));
        Show(Localization.GetText(_genre.Name), pieces, IdentityHelper.GetActiveIdentityGroupEffectsDefault(pieces));
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].FillAmount = Math.Clamp(_genre.Difficulty - i, 0, 1);
    }

    public override void OnBtnClick()
    {
        if (_genre is not null)
            GetAbove<InterfaceRecommend>()?.ShowPic(_genre);
    }
}
