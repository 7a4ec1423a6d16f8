using Google.Protobuf.Collections;

namespace Mirevo.Client.Config;

/// <summary>Gives access to the rows of a table message, which are always called "Datas".</summary>
static class TableRows<T, TElement>
{
    static readonly Func<T, RepeatedField<TElement>>? Field =
        typeof(T).GetProperty("Datas", typeof(RepeatedField<TElement>))?.GetMethod?.CreateDelegate<Func<T, RepeatedField<TElement>>>();

    public static RepeatedField<TElement>? Of(T? table) => table == null ? null : Field?.Invoke(table);
}
