using System.Reflection;

namespace Mirevo.Client.Framework;

public static class AttributeExt
{
    /// <param name="inherit">Also looks at the member's base classes.</param>
    public static T? GetFirstAttr<T>(this MemberInfo m, bool inherit = true) where T : Attribute =>
        m.GetCustomAttributes<T>(inherit).FirstOrDefault();

    public static bool HasAttr<T>(this MemberInfo m, bool inherit = true) where T : Attribute => m.IsDefined(typeof(T), inherit);
}
