namespace Mirevo.Client.Framework;

public partial class UILink
{
    /// <summary>A control and the name that code knows it by.</summary>
    [Authored]
    public class Link
    {
        /// <summary>Empty means the control's own name.</summary>
        public string name = "";

        [Optional] public Node? gamobject;
    }
}
