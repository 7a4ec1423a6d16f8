using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Shows and hides parts of the screen once. It never ends, so nothing may wait for it.</summary>
public class GuideNode_Active : GuideNode
{
    public bool IsMustStep;
    public List<IActiveView> ControlViews = [];

    public override bool CheckIsMustStep() => IsMustStep;

    public override IEnumerator Enter(bool isForceOver)
    {
        foreach (var view in ControlViews)
            yield return view?.Action();
    }
}
