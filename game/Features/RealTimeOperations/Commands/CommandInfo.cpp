#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"

namespace vantor::realtimeoperations {

namespace command_table {

using enum CommandType;
using enum SquadType;
constexpr bool OnTarget = true, AtOnce = false;
constexpr const char *Normal = "normal", *Urgent = "urgent", *Tool = "tool", *Care = "care", *Info = "center";

// clang-format off
const std::vector<CommandInfo> rows{
    {CMD_RETREAT, "VANTOR_COMMAND_RETREAT", {}, AtOnce, Normal, "game_ring_icon_retreat", "game_action_retreat"},
    {CMD_OPENINFOSCREEN, "", {}, AtOnce, Info, "game_ring_icon_help"},
    {CMD_GOTO, "", {}, OnTarget, Normal, ""},
    {CMD_USESHEARS, "VANTOR_COMMAND_USECUTTER", {SQUAD_FIREFIGHTER}, OnTarget, Tool, "game_ring_icon_cut"},
    {CMD_EXTINGUISH_HOSE, "VANTOR_COMMAND_EXTINGUISH_HOSE", {SQUAD_FIREFIGHTER}, OnTarget,
     Urgent, "game_ring_icon_douse", "game_action_douse"},
    {CMD_EXTINGUISH_EXT, "VANTOR_COMMAND_EXTINGUISH_EXTINGUISHER", {SQUAD_FIREFIGHTER}, OnTarget,
     Urgent, "game_ring_icon_douse", "game_action_douse"},
    {CMD_EXTINGUISH_CANNON, "VANTOR_COMMAND_EXTINGUISH_CANNON", {SQUAD_TLF, SQUAD_LB}, OnTarget,
     Urgent, "game_ring_icon_douse", "game_action_douse"},
    {CMD_ARREST_PERSON, "VANTOR_COMMAND_ARREST", {SQUAD_POLICEMAN, SQUAD_SEK}, OnTarget, Normal, "game_ring_icon_arrest"},
    {CMD_SHOOT_PERSON, "VANTOR_COMMAND_SHOOT", {SQUAD_SEK}, OnTarget, Urgent, "game_ring_icon_shoot"},
    {CMD_STUN_PERSON, "VANTOR_COMMAND_STUN", {SQUAD_SEK}, OnTarget, Normal, "game_ring_icon_stun"},
    {CMD_USEMISSIONOBJECT, "", {}, OnTarget, Tool, "game_ring_icon_repair"},
    {CMD_CALLPLANE, "VANTOR_COMMAND_CALLPLANE", {SQUAD_LF}, OnTarget, Urgent, "game_ring_icon_plane"},
    {CMD_LIFT_DEBRIS, "VANTOR_COMMAND_LIFT", {SQUAD_CRANE}, OnTarget, Tool, "game_ring_icon_crane", "game_action_crane"},
    {CMD_SEND_ARRESTED, "VANTOR_COMMAND_TRANSPORTCRIMINAL", {SQUAD_STW, SQUAD_SEKT}, AtOnce,
     Normal, "game_ring_icon_unload", "game_ring_icon_unload"},
    {CMD_TOWCAR, "VANTOR_COMMAND_TOWCAR", {SQUAD_TOWCAR}, OnTarget, Tool, "game_ring_icon_towcar", "game_action_towcar"},
    {CMD_LOAD_PASSENGER_IN_BOAT, "VANTOR_COMMAND_LOAD_PASSENGER_IN_BOAT", {SQUAD_RB}, OnTarget, Care, "game_ring_icon_carry"},
    {CMD_LOAD_PASSENGER_IN_HELICOPTER, "VANTOR_COMMAND_LOAD_PASSENGER_IN_HELICOPTER", {SQUAD_BH}, OnTarget,
     Care, "game_ring_icon_carry_rhs"},
    {CMD_COOLDOWN_HOSE, "VANTOR_COMMAND_COOL", {SQUAD_FIREFIGHTER}, OnTarget, Normal, "game_ring_icon_cool", "game_action_cool"},
    {CMD_COOLDOWN_CANNON, "VANTOR_COMMAND_COOL", {SQUAD_TLF, SQUAD_LB}, OnTarget, Normal, "game_ring_icon_cool", "game_action_cool"},
    {CMD_USE_MEGAPHONE, "VANTOR_COMMAND_USEMEGAPHONE", {SQUAD_POLICEMAN}, OnTarget, Normal, "game_ring_icon_megaphone"},
    {CMD_EQUIP_EXTINGUISHER, "VANTOR_COMMAND_EQUIPEXTINGUISHER", {}, AtOnce, Tool, "game_ring_icon_get_ext"},
    {CMD_EQUIP_HOSE, "VANTOR_COMMAND_EQUIPHOSE", {}, AtOnce, Tool, "game_ring_icon_get_hose"},
    {CMD_EQUIP_SHEARS, "VANTOR_COMMAND_EQUIPCUTTER", {}, AtOnce, Tool, "game_ring_icon_get_cutter"},
    {CMD_UNLOAD_PASSENGER_FROM_BOAT, "VANTOR_COMMAND_UNLOAD_PASSENGER_FROM_BOAT", {SQUAD_RB}, AtOnce, Care, "game_ring_icon_boat"},
    {CMD_TURNTABLE, "VANTOR_COMMAND_HOUSERESCUE", {SQUAD_DLF}, OnTarget, Care, "game_ring_icon_dlf"},
    {CMD_SENDPATIENT, "VANTOR_COMMAND_TOHOSPITAL", {SQUAD_RTW}, AtOnce, Normal, "game_ring_icon_unload", "game_ring_icon_unload"},
    {CMD_HEAL_PERSON, "VANTOR_COMMAND_TREAT", {SQUAD_DOCTOR}, OnTarget, Care, "game_ring_icon_heal", "game_action_heal"},
    {CMD_LOAD_PERSON, "VANTOR_COMMAND_TRANSPORTINJURED", {SQUAD_PARAMEDICS}, OnTarget, Care, "game_ring_icon_carry"},
    {CMD_REPAIR, "VANTOR_COMMAND_REPAIR", {SQUAD_ENGINEER}, OnTarget, Tool, "game_ring_icon_repair", "game_action_repair"},
    {CMD_DEFUSE, "VANTOR_COMMAND_DEFUSE", {SQUAD_ENGINEER}, OnTarget, Urgent, "game_ring_icon_defuse", "game_action_defuse"},
    {CMD_DOG_TRACK, "VANTOR_COMMAND_DOGTRACK", {SQUAD_DOG}, OnTarget,
     Normal, "game_ring_icon_rescuedog_send", "game_action_rescuedog_send"},
    {CMD_DOG_RETREAT, "VANTOR_COMMAND_DOGTASTYRETREAT", {SQUAD_DOG}, AtOnce,
     Normal, "game_ring_icon_rescuedog_call", "game_action_retreat"},
};
// clang-format on

}  // namespace command_table

bool CommandInfo::IsListedFor(SquadType squadType) const { return std::ranges::count(SupportedSquadTypes, squadType) > 0; }

const std::vector<CommandInfo>& CommandInfo::All() { return command_table::rows; }

const CommandInfo& CommandInfo::Get(CommandType type) {
  const auto found = std::ranges::find(All(), type, &CommandInfo::Type);
  if (found == All().end()) throw KeyNotFoundError(ToName(type) + " is no order.");
  return *found;
}

}  // namespace vantor::realtimeoperations
