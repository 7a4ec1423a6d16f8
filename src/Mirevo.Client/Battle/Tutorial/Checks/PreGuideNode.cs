namespace Mirevo.Client.Battle;

/// <summary>Another step is done.</summary>
public class PreGuideNode : StateCheck
{
    public string FindKey = "";

    public override bool IsMet
    {
        get
        {
            foreach (var node in GuideManager.Instance.OverNodes)
                if (node.GetNodeKey() == FindKey)
                    return true;
            return false;
        }
    }
}
