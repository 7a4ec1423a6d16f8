namespace Mirevo.Client.UI;

public partial class UILink
{
    /// <summary>A control and its name in code.</summary>
    [Authored]
    public class Link
    {
        /// <summary>If empty, the control's own name is used.</summary>
        public string name = "";

        [Optional] public Node? gamobject;
    }
}
