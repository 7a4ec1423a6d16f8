namespace Mirevo.Client.Battle;

/// <summary>A piece on the bench offers to be combined, and can be seen.</summary>
public class CanPresenterHandStarUp : EqualData
{
    protected override bool IsInstant => false;

    public override bool GetSetValue() => true;

    public override bool GetCurValue() => !GuideSight.IsCenterCovered && GuideSight.IsStarUpOffered;
}
