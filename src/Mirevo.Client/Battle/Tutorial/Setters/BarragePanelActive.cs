namespace Mirevo.Client.Battle;

/// <summary>Whether lines fly over the table.</summary>
public class BarragePanelActive : InstantSet
{
    public bool IsActive;

    protected override void Apply()
    {
        if (UIBarragePanel.HasInstance)
            UIBarragePanel.Instance.IsForbiddenBarrage = !IsActive;
    }
}
