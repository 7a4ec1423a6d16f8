namespace Mirevo.Client.Battle;

/// <summary>A light for each tier of a synergy. The one that a purchase would add blinks.</summary>
public class UIBattleGroupBuffPoint : Component
{
    const int BlinkSteps = 6;
    const float StepTime = .12f;

    /// <summary>The lights. Below each child of the row lies one.</summary>
    public Image?[] ProgressActivePoints = [];

    int _newActiveIndex = -1;

    /// <param name="change">The highest tier is new.</param>
    public void UpdateView(bool change, IdentityData data)
    {
        Node.SetActive(true);
        _newActiveIndex = change ? data.EffectNum - 1 : -1;
        for (var i = 0; i < ProgressActivePoints.Length; i++)
        {
            Node.Child(i).SetActive(i < data.MaxProgressCount);
            if (ProgressActivePoints[i] is not { } point)
                continue;
            point.Node.SetActive(i < data.EffectNum);
            point.Color = point.Color.WithAlpha(1);
        }
    }

    public void ClearView()
    {
        _newActiveIndex = -1;
        Node.SetActive(false);
    }

    protected override void HookUpdate()
    {
        if (_newActiveIndex >= 0 && _newActiveIndex < ProgressActivePoints.Length && ProgressActivePoints[_newActiveIndex] is { } point)
            point.Color = point.Color.WithAlpha((int)(Time.Now / StepTime) % BlinkSteps / (BlinkSteps - 1f));
    }
}
