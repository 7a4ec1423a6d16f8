namespace Mirevo.Client.UI;

public class RandomSize : RandomTurn
{
    protected override void Change() => RectNode.SizeDelta = new Vector2(Any(), Any());
}
