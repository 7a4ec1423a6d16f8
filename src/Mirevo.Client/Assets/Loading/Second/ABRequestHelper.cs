using System.Collections;

namespace Mirevo.Client.Assets;

public static class ABRequestHelper
{
    /// <summary>For routines that wait for a load.</summary>
    public static IEnumerator YieldReturn(this ABRequest request)
    {
        while (!request.isDone)
            yield return null;
    }
}
