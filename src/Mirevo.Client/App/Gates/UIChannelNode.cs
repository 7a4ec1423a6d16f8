namespace Mirevo.Client.App;

/// <summary>Objects for several channels. Always shows those of the same channel, whatever the edition.</summary>
public class UIChannelNode : Component
{
    const string ShownChannel = "vietnam";

    public ChannelNodeInfo[] ChannelNodes = [];

    public void Refresh()
    {
        foreach (var info in ChannelNodes)
            foreach (var node in info.Nodes)
                if (node != null)
                    node.SetActive(info.ChannelId == ShownChannel);
    }

    protected override void HookWake() => Refresh();

    [Authored]
    public class ChannelNodeInfo
    {
        public string ChannelId = "";
        public Node?[] Nodes = [];
    }
}
