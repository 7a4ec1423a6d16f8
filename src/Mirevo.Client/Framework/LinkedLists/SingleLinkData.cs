/*
 * Carries a value along a chain that is walked only forwards.
 */
namespace Mirevo.Client.Framework;

public class SingleLinkData<T> : SingleLinkNode<SingleLinkData<T>>
{
    public T? Data;
}
