using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Only changes something. It never ends, so nothing may wait for it.</summary>
public class GuideNode_DataSet : GuideNode
{
    public bool IsMustStep;
    public List<IDateSet> Sets = [];

    public override bool CheckIsMustStep() => IsMustStep;

    public override IEnumerator Enter(bool isForceOver)
    {
        foreach (var change in Sets)
            yield return change.Action();
    }
}
