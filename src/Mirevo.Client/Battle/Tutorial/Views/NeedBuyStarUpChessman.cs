namespace Mirevo.Client.Battle;

/// <summary>The shop has what is missing for a star.</summary>
public class NeedBuyStarUpChessman : EqualData
{
    protected override bool IsInstant => false;

    public override bool GetSetValue() => true;

    public override bool GetCurValue() => UIHeroSelectPanel.Instance is { } shop
        && shop.HeroSelectList.Exists(static card => card is { IsCanStarUp: true, Data.IsNotNull: true }) && !GuideSight.IsStarUpOffered;
}
