namespace Mirevo.Client.Battle;

/// <summary>A piece on the bench offers to be combined.</summary>
public class CanPresenterStarUp : StateCheck
{
    /// <summary>Waits until no panel covers the middle.</summary>
    public bool IsCheckExitWindow = true;

    public override bool IsMet => !(IsCheckExitWindow && GuideSight.IsCenterCovered) && GuideSight.IsStarUpOffered;
}
