namespace Mirevo.Client.Battle;

/// <summary>What a step shows. Active while the step runs, with everything below it.</summary>
public class UINoviceTipConfig : Component
{
    public GuideTipViewData NoviceData = new();
}
