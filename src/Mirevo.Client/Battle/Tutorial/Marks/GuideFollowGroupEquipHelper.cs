namespace Mirevo.Client.Battle;

/// <summary>Marks nothing yet.</summary>
public class GuideFollowGroupEquipHelper : GuideMark
{
    protected override Vector3? Place => null;
}
