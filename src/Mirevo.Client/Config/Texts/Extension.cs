/*
 * Takes a member's shown name from its own or inherited ShowNameAttribute, else its code name.
 */
using System.Reflection;

namespace Mirevo.Client.Framework.Attr;

public static class Extension
{
    public static string GetShowName(this MemberInfo member) =>
        member.GetFirstAttr<ShowNameAttribute>(inherit: true)?.GetName() ?? member.Name;
}
