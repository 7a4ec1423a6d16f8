namespace Mirevo.Client.Battle;

/// <summary>Which items suit which pieces.</summary>
public class EquipRecommend
{
    public EquipRecommendElement[] EquipRecommends = [];
}
