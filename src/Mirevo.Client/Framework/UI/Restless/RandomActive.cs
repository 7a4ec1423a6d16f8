namespace Mirevo.Client.Framework;

/// <summary>An object that comes and goes.</summary>
public class RandomActive : RandomTurn
{
    public RectNode rectTrans = null!;

    protected override void Change() => rectTrans.SetActive(Any() % 2 == 0);
}
