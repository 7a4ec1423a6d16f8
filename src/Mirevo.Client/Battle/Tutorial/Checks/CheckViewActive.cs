using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Parts of the screen are as they should be.</summary>
public class CheckViewActive : StateCheck
{
    public List<IActiveView> CheckViews = [];

    public override bool IsMet => CheckViews.TrueForAll(static view => view is null || view.GetCurValue() == view.GetSetValue());

    public override void ForceOver()
    {
        GuideManager.Instance.StartRoutine(SetAll());
        base.ForceOver();
    }

    IEnumerator SetAll()
    {
        foreach (var view in CheckViews)
            yield return view?.Action();
    }
}
