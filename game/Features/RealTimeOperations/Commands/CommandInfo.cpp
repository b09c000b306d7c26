#include "game/Features/RealTimeOperations/Commands/CommandInfo.h"

namespace vantor::realtimeoperations {

using enum SquadType;

static const std::vector<CommandInfo> infos{
    {CommandType::CMD_RETREAT, "", "game_ring_icon_retreat", "game_action_retreat", false, {}},
    {CommandType::CMD_OPENINFOSCREEN, "", "game_ring_icon_help", "", false, {}},
    {CommandType::CMD_GOTO, "", "", "", true, {}},
    {CommandType::CMD_USESHEARS, "VANTOR_COMMAND_USECUTTER", "game_ring_icon_cut", "", true, {SQUAD_FIREFIGHTER}},
    {CommandType::CMD_EXTINGUISH_HOSE,
     "VANTOR_COMMAND_EXTINGUISH_HOSE",
     "game_ring_icon_douse",
     "game_action_douse",
     true,
     {SQUAD_FIREFIGHTER}},
    {CommandType::CMD_EXTINGUISH_EXT,
     "VANTOR_COMMAND_EXTINGUISH_EXTINGUISHER",
     "game_ring_icon_douse",
     "game_action_douse",
     true,
     {SQUAD_FIREFIGHTER}},
    {CommandType::CMD_EXTINGUISH_CANNON,
     "VANTOR_COMMAND_EXTINGUISH_CANNON",
     "game_ring_icon_douse",
     "game_action_douse",
     true,
     {SQUAD_TLF, SQUAD_LB}},
    {CommandType::CMD_ARREST_PERSON, "VANTOR_COMMAND_ARREST", "game_ring_icon_arrest", "", true, {SQUAD_POLICEMAN, SQUAD_SEK}},
    {CommandType::CMD_SHOOT_PERSON, "VANTOR_COMMAND_SHOOT", "game_ring_icon_shoot", "", true, {SQUAD_SEK}},
    {CommandType::CMD_STUN_PERSON, "VANTOR_COMMAND_STUN", "game_ring_icon_stun", "", true, {SQUAD_SEK}},
    {CommandType::CMD_USEMISSIONOBJECT, "", "game_ring_icon_repair", "", true, {}},
    {CommandType::CMD_CALLPLANE, "VANTOR_COMMAND_CALLPLANE", "game_ring_icon_plane", "", true, {SQUAD_LF}},
    {CommandType::CMD_LIFT_DEBRIS, "VANTOR_COMMAND_LIFT", "game_ring_icon_crane", "game_action_crane", true, {SQUAD_CRANE}},
    {CommandType::CMD_SEND_ARRESTED,
     "VANTOR_COMMAND_TRANSPORTCRIMINAL",
     "game_ring_icon_unload",
     "game_ring_icon_unload",
     false,
     {SQUAD_STW, SQUAD_SEKT}},
    {CommandType::CMD_TOWCAR, "VANTOR_COMMAND_TOWCAR", "game_ring_icon_towcar", "game_action_towcar", true, {SQUAD_TOWCAR}},
    {CommandType::CMD_LOAD_PASSENGER_IN_BOAT, "VANTOR_COMMAND_LOAD_PASSENGER_IN_BOAT", "game_ring_icon_carry", "", true, {SQUAD_RB}},
    {CommandType::CMD_LOAD_PASSENGER_IN_HELICOPTER,
     "VANTOR_COMMAND_LOAD_PASSENGER_IN_HELICOPTER",
     "game_ring_icon_carry_rhs",
     "",
     true,
     {SQUAD_BH}},
    {CommandType::CMD_COOLDOWN_HOSE, "VANTOR_COMMAND_COOL", "game_ring_icon_cool", "game_action_cool", true, {SQUAD_FIREFIGHTER}},
    {CommandType::CMD_COOLDOWN_CANNON, "VANTOR_COMMAND_COOL", "game_ring_icon_cool", "game_action_cool", true, {SQUAD_TLF, SQUAD_LB}},
    {CommandType::CMD_USE_MEGAPHONE, "VANTOR_COMMAND_USEMEGAPHONE", "game_ring_icon_megaphone", "", true, {SQUAD_POLICEMAN}},
    {CommandType::CMD_EQUIP_EXTINGUISHER, "VANTOR_COMMAND_EQUIPEXTINGUISHER", "game_ring_icon_get_ext", "", false, {}},
    {CommandType::CMD_EQUIP_HOSE, "VANTOR_COMMAND_EQUIPHOSE", "game_ring_icon_get_hose", "", false, {}},
    {CommandType::CMD_EQUIP_SHEARS, "VANTOR_COMMAND_EQUIPCUTTER", "game_ring_icon_get_cutter", "", false, {}},
    {CommandType::CMD_UNLOAD_PASSENGER_FROM_BOAT,
     "VANTOR_COMMAND_UNLOAD_PASSENGER_FROM_BOAT",
     "game_ring_icon_boat",
     "",
     false,
     {SQUAD_RB}},
    {CommandType::CMD_TURNTABLE, "VANTOR_COMMAND_HOUSERESCUE", "game_ring_icon_dlf", "", true, {SQUAD_DLF}},
    {CommandType::CMD_SENDPATIENT, "VANTOR_COMMAND_TOHOSPITAL", "game_ring_icon_unload", "game_ring_icon_unload", false, {SQUAD_RTW}},
    {CommandType::CMD_HEAL_PERSON, "VANTOR_COMMAND_TREAT", "game_ring_icon_heal", "game_action_heal", true, {SQUAD_DOCTOR}},
    {CommandType::CMD_LOAD_PERSON, "VANTOR_COMMAND_TRANSPORTINJURED", "game_ring_icon_carry", "", true, {SQUAD_PARAMEDICS}},
    {CommandType::CMD_REPAIR, "VANTOR_COMMAND_REPAIR", "game_ring_icon_repair", "game_action_repair", true, {SQUAD_ENGINEER}},
    {CommandType::CMD_DEFUSE, "VANTOR_COMMAND_DEFUSE", "game_ring_icon_defuse", "game_action_defuse", true, {SQUAD_ENGINEER}},
    {CommandType::CMD_DOG_TRACK,
     "VANTOR_COMMAND_DOGTRACK",
     "game_ring_icon_rescuedog_send",
     "game_action_rescuedog_send",
     true,
     {SQUAD_DOG}},
    {CommandType::CMD_DOG_RETREAT,
     "VANTOR_COMMAND_DOGTASTYRETREAT",
     "game_ring_icon_rescuedog_call",
     "game_action_retreat",
     false,
     {SQUAD_DOG}},
};

const std::vector<CommandInfo>& CommandInfo::All() { return infos; }

const CommandInfo* CommandInfo::Find(CommandType type) {
  const auto found = std::find_if(infos.begin(), infos.end(), [&](const CommandInfo& info) { return info.Type == type; });
  return found == infos.end() ? nullptr : &*found;
}

}  // namespace vantor::realtimeoperations
