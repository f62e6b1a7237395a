/*
 * Reads the compiled features and fails when their namespaces depend on one another in a circle.
 * UsesOf collects the types that a type names in its base, interfaces, fields, parameters and
 * method bodies; MembersIn decodes the bodies, and Parts opens arrays and generic types. The test
 * turns this into a graph of namespaces and strips it until circles and what lies between them
 * remain.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Kroxy.Tests.Content;

/// <summary>The features as the compiled code knows them: a room is a namespace.</summary>
public sealed class RoomTests : WorldTest
{
    const BindingFlags All = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
        | BindingFlags.DeclaredOnly;

    static readonly Assembly Features = typeof(ShopRoutes).Assembly;

    /// <summary>
    /// Value is a signed short, so the two-byte codes are negative until they are cast: ceq is -511
    /// and becomes 0xFE01, the number that MembersIn puts together from its two bytes.
    /// </summary>
    static readonly Dictionary<int, OpCode> OpCodesByValue =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => (int)(ushort)code.Value);

    [WorldFact]
    public void Features_do_not_know_one_another_in_circles()
    {
        var uses = (
            from type in Features.GetTypes()
            from used in UsesOf(type).SelectMany(Parts).Distinct()
            where used.Assembly == Features && type.Namespace is not null && used.Namespace is not null
            where used.Namespace != type.Namespace
            select (From: type.Namespace, To: used.Namespace, Why: $"{type} uses {used}")).ToLookup(use => use.From);

        // What remains is neither above a circle nor below one.
        var rooms = uses.Select(room => room.Key).ToHashSet();
        // Each pass removes rooms that use no remaining room or are used by none, until a pass
        // removes nothing. With A to B, B to C and C to B, A goes because nothing uses it, while B
        // and C hold each other. A room on the way from one circle to another stays as well.
        while (rooms.RemoveWhere(room => !uses[room].Any(use => rooms.Contains(use.To))
            || !rooms.Any(other => uses[other].Any(use => use.To == room))) > 0) { }
        AssertNone(rooms.SelectMany(room => uses[room]).Where(use => rooms.Contains(use.To)).Select(use => use.Why));
    }

    /// <summary>
    /// An interface or object has no base type, so the type stands in for itself; the test drops
    /// uses within a namespace anyway.
    /// </summary>
    static IEnumerable<Type> UsesOf(Type type) =>
    [
        type.BaseType ?? type, .. type.GetInterfaces(), .. type.GetFields(All).Select(field => field.FieldType),
        .. type.GetMethods(All).Cast<MethodBase>().Concat(type.GetConstructors(All)).SelectMany(UsesOf),
    ];

    /// <summary>
    /// A call to List&lt;Dino&gt;.Add gives its declaring type, from which Parts takes Dino. A
    /// generic method adds its own type arguments, as they are not in the declaring type.
    /// </summary>
    static IEnumerable<Type> UsesOf(MethodBase method) =>
        method.GetParameters().Select(parameter => parameter.ParameterType).Concat(MembersIn(method).OfType<MemberInfo>()
            .SelectMany(member => member is Type type ? [type] : (Type[])
            [
                member.DeclaringType!, .. member is MethodInfo { IsGenericMethod: true } made ? made.GetGenericArguments() : [],
            ]));

    /// <summary>Whatever the method's code calls, reads, writes or creates.</summary>
    static IEnumerable<MemberInfo?> MembersIn(MethodBase method)
    {
        // Abstract and external methods have no body and yield nothing.
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            int value = code[at++];
            if (value == 0xFE) value = value << 8 | code[at++];
            var operand = OpCodesByValue[value].OperandType;
            // These operands are metadata tokens. Inside generic code they resolve only with the
            // arguments of the type and method around them. Constructors are never generic and
            // would throw if asked, hence the test before it.
            if (operand is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineType or OperandType.InlineTok)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at),
                    method.DeclaringType!.GetGenericArguments(), method.IsGenericMethod ? method.GetGenericArguments() : null);
            // Steps over the operand to the next code; one wrong size would make the rest of the
            // body unreadable. A switch has a count and then that many targets of 4 bytes, so
            // three targets take 16.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }

    /// <summary>The type itself and those between its angle brackets.</summary>
    static IEnumerable<Type> Parts(Type type) =>
        type.HasElementType ? Parts(type.GetElementType()!) : [type, .. type.GenericTypeArguments.SelectMany(Parts)];
}
